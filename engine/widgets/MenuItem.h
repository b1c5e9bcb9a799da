#pragma once

#include "engine/scene/Node.h"

// A button in a Menu. Its pictures may be any nodes, one node may serve twice, and each may be absent; its
// size is that of the normal one. Other children are drawn over them.
class MenuItem : public Node
{
public:
    using Click = Handler<Object*>;   // gets the item

    enum Look
    {
        Normal,
        Selected,   // while the finger is on it
        Disabled
    };

    static MenuItem* create(Node* normal = nullptr, Node* selected = nullptr, Click click = {});
    static MenuItem* create(Node* normal, Node* selected, Node* disabled, Click click = {});
    static MenuItem* createText(const std::string& text, Click click = {});
    static void setFontName(const std::string& name);   // of the text items to come; unused
    static void setFontSize(int size);                  // unused

    MenuItem();
    bool init(Node* normal, Node* selected, Node* disabled, Click click);

    void setPicture(Look look, Node* picture);   // null: the normal one is shown instead
    void setClick(Click click) { m_click = std::move(click); }
    const Click& getClick() const { return m_click; }
    virtual void activate();   // what a tap does

    void setEnabled(bool enabled);
    bool isEnabled() const { return m_enabled; }
    virtual void setSelected(bool selected);

    // Opacity and colour are those of the pictures.
    void setOpacity(int opacity) override;
    int getOpacity() const override;
    void setColor(Color3 color) override;
    Color3 getColor() const override;

private:
    void showPicture();

    WeakPtr<Node> m_pictures[3];
    Click m_click;
    bool m_enabled = true, m_selected = false;
};
