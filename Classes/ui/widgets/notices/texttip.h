#pragma once

#include "engine/text/Label.h"

enum TipKind
{
    PlainTip,          // rises over the scene in its turn
    WarningTip,        // at once, beside an icon
    ConfirmationTip,   // the same with another icon
};

// Shows a short text that rises and goes by itself. Icon tips pass over the times that they are given, and
// all tips over the font.
void ShowTexttip(
    const std::string& text, Color3 color, int kind = PlainTip, Point at = {480, 320}, float stay = 0,
    float flight = 2, float x = 0, float y = 200, const char* font = "Arial", int fontSize = 25);

// The same with a node in place of the text, for icon tips.
void ShowTexttip(
    Node* content, Color3 color, int kind, Point at = {480, 320}, float stay = 0, float flight = 2,
    float x = 0, float y = 200);

// A tip: it stands for a while, flies by an offset, fades at the end and goes.
class texttip : public Node
{
public:
    struct TimeSequence   // seconds of its life, both ends included
    {
        float start = 0, end = 0;

        bool isContainAtTime(float time) const { return time >= start && time <= end; }
        float getDeltaTime(float time) const { return end > start ? (time - start) / (end - start) : 1; }
    };

    static texttip* create();
    bool init() override;

    void setContent(const std::string& text) { m_text = text; }
    void setContent(Node* node) { m_node = node; }
    void setFontColor(Color3 color) { m_color = color; }
    void setFlyState(float stay, float flight, Point offset, int kind);
    void doProcess();                      // begins, and is not seen before
    void refereshAddPosition(Point add);   // makes room for the next one

private:
    Label* createText(const LabelStyle& style) const;
    void showWithIcon(const std::string& iconName);
    void updatePosition(float seconds);
    void flyDone() { removeFromParent(); }

    std::string m_text;
    RefPtr<Node> m_node;
    Color3 m_color = White;
    int m_kind = PlainTip;
    Point m_offset, m_start;
    float m_elapsed = 0;
    TimeSequence m_stay, m_flight, m_fade;
    Label* m_label = nullptr;
};
