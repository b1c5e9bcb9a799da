/*
 * Builds small nodes for other windows from the widget helpers: effects, a backdrop, pictures,
 * outlined words and buttons. The functions share no state. putBackdrop() and putPicture() attach
 * what they make to the given parent, while outlined() and stillButton() leave that to the caller.
 */
#include "ui/Copy/CopyLooks.h"

#include "common/nodes/Screen.h"
#include "common/text/ParseBaseData.h"
#include "engine/scene/Layer.h"
#include "game/Effect/EffectFactory.h"
#include "game/tables/DungeonTables.h"
#include "ui/widgets/NodeHelpers.h"
#include "ui/widgets/buttons/UIGButton.h"

Effect* putEffect(Node* parent, int effectId, Point place)
{
    return EffectFactory::GetInstance()->CreateEffect(EffectOnWindow, parent, effectId, place);
}

Node* putBackdrop(Node* window, int opacity)
{
    // A window that shakes must not bare the screen's edges.
    const float x = getScreenOffsetX() + 20, y = getScreenOffsetY() + 20;
    const Color4 color{Black, uint8_t(opacity)};
    // With offsets of 0 the layer starts at (-20, -20) and is 40 wider and higher than the screen.
    return put(window, ColorLayer::create(color, getScreenWidth() + 2 * x, getScreenHeight() + 2 * y))
        .at(-x, -y)
        .z(-10);
}

Placed<Sprite> putPicture(Node* parent, const std::string& file)
{
    return put(parent, Sprite::create(file)).anchor(0, 0);
}

Point centreInParent(const Node* node)
{
    const Rect box = getNodeRect(node);
    return {box.x + box.width / 2, box.y + box.height / 2};
}

Label* outlined(const std::string& text, int fontSize, Color3 color, float outline)
{
    Label* words = label(text, fontSize, color);
    words->setOutline(outline);
    return words;
}

void shrinkToWidth(Node* node, float width)
{
    // A width of 300 in a place for 200 gives a scale of 2/3. A narrower node keeps the scale it
    // has.
    if (node->getContentSize().width > width) node->setScale(width / node->getContentSize().width);
}

UIGButton* stillButton(const std::string& picture, Handler<UIGButton*> click)
{
    UIGButton* button = createButton(picture, "", std::move(click));
    if (button) button->setTouchScale(1);
    return button;
}

// An unknown id gives an empty list.
std::vector<_ComRewardInfo> dropsOf(int copyId)
{
    std::vector<int> items;
    if (const GameCopyData* dungeon = getGameCopy(copyId)) parseBaseData(items, dungeon->goods);
    std::vector<_ComRewardInfo> drops;
    for (int item : items) drops.push_back({item, 0});
    return drops;
}
