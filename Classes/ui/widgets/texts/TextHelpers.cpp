/*
 * Helpers for windows that name an attribute, count an item in the bag, or ask before something is
 * spent. The question is built here as a node around a wrapped label, and goes with both handlers
 * to ShowMsgBox.
 */
#include "ui/widgets/texts/TextHelpers.h"

#include "common/Texts.h"
#include "engine/text/Label.h"
#include "game/world/World.h"
#include "ui/widgets/notices/MsgBox.h"

const std::string& GetAttributeName(int type)
{
    static constexpr int names[] = {
        Text::AttributeStrength,       Text::AttributeBody,        Text::AttributeClever,
        Text::AttributeSharp,          Text::AttributeHP,          Text::AttributeMP,
        Text::AttributePhysicalAttack, Text::AttributeMagicAttack, Text::AttributePhysicalDefence,
        Text::AttributeMagicDefence,   Text::AttributeFatal,       Text::AttributeTenacity,
        Text::AttributePenetrate,      Text::AttributeStem,        Text::AttributeHit,
        Text::AttributeAvoid,
    };
    // Static, because the caller gets a reference that has to outlive the call.
    static const std::string none;
    // Types count from 1: 1 gives names[0], 16 gives names[15], while 0 and 17 give the empty
    // string.
    return type >= 1 && type <= int(std::size(names)) ? text(names[type - 1]) : none;
}

int GetItemThingNumWithItemID(int itemId)
{
    return World::getInstance()->getBackpackItemNum(itemId);
}

void ComExpenseTipsBox(
    int consumptionTag, const std::string& text, Color3 color, Handler<Object*> ok, Handler<Object*> cancel)
{
    constexpr float Width = 560;   // of the room in the box
    Label* label = Label::create(text, "Arial", 28, {.box = {Width, 0}});
    Node* content = Node::create();
    // The height follows the wrapped text: one 90 high makes the content 150, with 30 free above
    // and below the centred label.
    content->setContentSize({Width, label->getContentSize().height + 60});
    put(content, label).center().color(color);
    ShowMsgBox(
        content, ::text(Text::Notice), MsgBox::OkCancel,
        {.ok = std::move(ok), .cancel = std::move(cancel), .consumptionTag = consumptionTag});
}
