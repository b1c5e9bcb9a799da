/*
 * Shows one of up to three pictures for a button and calls its handler when it is activated. The
 * pictures are all children at once and showPicture makes only the fitting one visible, so each
 * change of a picture or of the enabled and selected flags ends there. Text items use a font
 * shared by the whole program, read when the item is created.
 */
#include "engine/widgets/MenuItem.h"

#include "engine/text/Label.h"

namespace
{
struct TextFont
{
    std::string name = "Arial";
    int size = 32;
};

TextFont& textFont()
{
    // Never deleted, so it still exists while other statics are destroyed at exit.
    static auto& font = *new TextFont;
    return font;
}
}

MenuItem* MenuItem::create(Node* normal, Node* selected, Click click)
{
    return create(normal, selected, nullptr, std::move(click));
}

MenuItem* MenuItem::create(Node* normal, Node* selected, Node* disabled, Click click)
{
    return created(new MenuItem, normal, selected, disabled, std::move(click));
}

MenuItem* MenuItem::createText(const std::string& text, Click click)
{
    return create(Label::create(text, textFont().name, textFont().size), nullptr, std::move(click));
}

void MenuItem::setFontName(const std::string& name)
{
    textFont().name = name;
}

void MenuItem::setFontSize(int size)
{
    textFont().size = size;
}

MenuItem::MenuItem()
{
    setAnchorPoint({0.5f, 0.5f});
}

bool MenuItem::init(Node* normal, Node* selected, Node* disabled, Click click)
{
    setPicture(Normal, normal);
    setPicture(Selected, selected);
    setPicture(Disabled, disabled);
    m_click = std::move(click);
    return true;
}

void MenuItem::setPicture(Look look, Node* picture)
{
    Node* old = m_pictures[look].get();
    m_pictures[look] = picture;
    // The slot is overwritten first, so this search finds only other uses of the old node: if one
    // node serves as Normal and Selected and Normal is replaced, it stays a child for Selected.
    if (old && std::find(std::begin(m_pictures), std::end(m_pictures), old) == std::end(m_pictures))
        removeChild(old);
    if (picture && picture->getParent() != this)
    {
        picture->setAnchorPoint({0, 0});
        picture->setPosition(0, 0);
        addChild(picture, -1);
    }
    if (look == Normal) setContentSize(picture ? picture->getContentSize() : Size{});
    showPicture();
}

void MenuItem::showPicture()
{
    // A disabled item shows its Disabled picture even while it is selected.
    Node* shown = m_pictures[!m_enabled ? Disabled : m_selected ? Selected : Normal].get();
    if (!shown) shown = m_pictures[Normal].get();
    for (auto& picture : m_pictures)
        if (picture) picture->setVisible(picture == shown);
}

void MenuItem::activate()
{
    if (m_enabled) m_click(this);
}

void MenuItem::setEnabled(bool enabled)
{
    m_enabled = enabled;
    showPicture();
}

void MenuItem::setSelected(bool selected)
{
    m_selected = selected;
    showPicture();
}

void MenuItem::setOpacity(int opacity)
{
    // Reaches only the pictures set by now; one that setPicture adds later keeps its own opacity.
    for (auto& picture : m_pictures)
        if (picture) picture->setOpacity(opacity);
}

int MenuItem::getOpacity() const
{
    return m_pictures[Normal] ? m_pictures[Normal]->getOpacity() : 255;
}

void MenuItem::setColor(Color3 color)
{
    for (auto& picture : m_pictures)
        if (picture) picture->setColor(color);
}

Color3 MenuItem::getColor() const
{
    return m_pictures[Normal] ? m_pictures[Normal]->getColor() : White;
}
