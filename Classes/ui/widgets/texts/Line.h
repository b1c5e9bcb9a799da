#pragma once

#include "ui/widgets/texts/Caption.h"

// Pieces in a line: each stands after the one before, and moves when that one grows, shrinks or hides. The
// line is as wide as they are together, and as high as the first one, so that its place is that one's:
//
//     put(this, Line::create({label(text(ShopText::Costs)), icon, m_price = label("0")}, 5)).at(20, 40);
//     m_price->setText("1200");
class Line : public Node
{
public:
    enum Across   // where the other pieces stand
    {
        AtMiddle,   // of the first one
        AtFoot,
    };

    // Passes over null.
    static Line* create(const std::vector<Node*>& pieces = {}, float gap = 0, Across across = AtMiddle);
    bool init(const std::vector<Node*>& pieces, float gap, Across across = AtMiddle);

    void append(Node* piece);
    void setColumns(std::vector<float> columns);   // its pieces stand there, or further on after a longer one
    void layOut();   // by itself before it is drawn; for who needs its new size sooner
    void visit() override;

private:
    float m_gap = 0;
    Across m_across = AtMiddle;
    std::vector<float> m_columns;
};

// Puts a caption with its value there, by the lower left corner, and gives the value's label:
//
//     m_level = captionedValue(this, {40, 300}, text(FriendText::Level), "1", 20, Gold);
Label* captionedValue(
    Node* parent, Point place, const std::string& caption, const std::string& value, int fontSize = 18,
    Color3 valueColor = Bright, Color3 captionColor = Pale);

// A number with a picture for each digit: digitPictures(120, "Copy/digit_%d.png"). It has no sign.
Line* digitPictures(long long number, const std::string& fileFormat, float gap = 0);
