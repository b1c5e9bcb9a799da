#pragma once

#include "engine/text/Label.h"
#include "engine/text/NumberLabel.h"
#include "ui/widgets/buttons/UIDragButton.h"

#include <functional>

class ItemFrame;
enum class EItemQuality : int;
struct ITEM_ATTRIBUTE;

class IItemFrameListener
{
public:
    virtual ~IItemFrameListener() = default;
    virtual void onTouched(ItemFrame* frame) {}   // tapped; whether once or twice is told later
    virtual void onClick(ItemFrame* frame) {}
    virtual void onDoubleClick(ItemFrame* frame) {}
    virtual void onDragBegin(ItemFrame* frame) {}
    virtual void onDragEnd(ItemFrame* frame) {}   // it is where its touch point is
};

enum ItemFrameEvent
{
    ItemClick,
    ItemDoubleClick,
    ItemDragBegin,
    ItemDragEnd,
};

// The icon of an item, wherever one is shown: its picture in the colour of its quality, with a count, and
// with all that the player has to know about it.
//
//     put(slot, ItemFrame::create(goods.itemId, goods.number)).center().priority(-3)->setListener(this);
class ItemFrame : public Node, public IDragButtonListener
{
public:
    // Of a kind of items, or of an item of the player. The icon of a player's item is no longer seen when he
    // has lost it. Null only for a null item.
    static ItemFrame* create(int itemId, int count);
    static ItemFrame* create(ITEM_ATTRIBUTE* item);
    bool init(int itemId, int count);
    bool init(ITEM_ATTRIBUTE* item);

    int getItemId() const { return m_itemId; }
    int getItemCount() const { return m_itemCount; }
    ITEM_ATTRIBUTE* getItemAttribute() const { return m_item.get(); }   // null for a mere kind
    bool isProp() const;
    bool isEquipMent() const;   // unused

    void setListener(IItemFrameListener* listener) { m_listener = listener; }
    void setDoubleClickHandler(std::function<void()> call) { m_doubleClick = std::move(call); }   // unused
    template <class Owner, class Function>
    void setEventCallback(Owner* target, Function function)   // gets the event and the frame; unused
    {
        m_eventCallback = {target, function};
    }
    void setTouchPriority(int priority) { m_button->setTouchPriority(priority); }
    void setLevelTouchPriority(int priority) { m_button->setLevelTouchPriority(priority); }
    void setEnableTouch(bool enable) { m_button->setEnableTouch(enable); }
    void setEnableDrag(bool enable) { m_button->setDragEnable(enable); }
    void setTapsAtOnce(bool atOnce) { m_button->setTapsAtOnce(atOnce); }
    Sprite* getShadowSpr() const { return m_button->getShadowSpr(); }   // the copy that is dragged
    Point getTouchPoint() const { return m_button->getTouchPoint(); }

    // The count stands in the icon's corner. setItemCount writes it only while it is displayed, so call
    // setDisplayItemCount first.
    void setDisplayItemCount(bool shown);
    void setItemCount(int count, Color3 color = White);
    void setIsUnknownNumbers(bool unknown);   // a question mark instead

    void setEnableQualityFrame(bool shown);
    void setEnableVIPIcon(bool shown);
    void setEnablePlayerBodyEquipTick(bool shown);   // on what the player wears
    void setEnableColorShade(bool enabled);          // red for what the player can't use
    void setNodeOpacity(unsigned char opacity) { m_button->setNormalSprOpacity(opacity); }   // unused
    void setNormalGrey(bool grey);
    void setShadowGrey(bool grey);   // unused

    // A frame around the chosen item. When it is enabled a tap shows it.
    void setEnableSelectFrame(bool enabled);
    void normalSelectFrameOn();
    void normalSelectFrameOff();
    void addMessageByTooltip();   // calls normalSelectFrameOff when the tooltip closes

    void refereshStrongLevelOnFrame();                // follows the item by itself, too
    void requestAddToCdListener(int cooldownGroup);   // shows when items of this group can be used again
    void updateCdItem(int secondsLeft);
    bool isCoolingDown() const { return m_secondsLeft > 0; }

    void exitFrame();   // hears no more of cool-downs and tooltips

    bool isContainPoint(Point inWorld) const;   // unused
    bool isVisible() const override;
    void visit() override;

    void onDragButtonTouched(UIDragButton*) override;
    void onDragButtonClick(UIDragButton*) override;
    void onDragButtonDoubleClick(UIDragButton*) override;
    void onDragButtonDragBegin(UIDragButton*) override;
    void onDragButtonDragEnd(UIDragButton*) override;

private:
    void judge();
    void judgeAnew();
    void judgeGift();
    void showMark(Node*& mark, bool shown, const std::string& picture, Point anchor, Point place);
    void refereshColorShade(bool dragging);
    void clearColorShade();
    void updateStrongEffect(int level);
    void showCooldown(int secondsLeft);
    void countDown();
    void onItemModify(const ITEM_ATTRIBUTE& item);
    void onSelectFrameOff();

    int m_itemId = 0, m_itemCount = 0;
    WeakPtr<ITEM_ATTRIBUTE> m_item;
    bool m_ofPlayer = false;
    int m_quality = 0;
    bool m_cannotUse = false, m_levelTooLow = false;

    UIDragButton* m_button = nullptr;
    Label *m_countLabel = nullptr, *m_levelLabel = nullptr;
    Node *m_border = nullptr, *m_levelMark = nullptr, *m_wornMark = nullptr, *m_vipMark = nullptr;
    Node *m_selectFrame = nullptr, *m_shadowSelectFrame = nullptr;
    WeakPtr<Node> m_glow;
    int m_glowId = 0;
    NumberLabel* m_cooldown = nullptr;
    int m_secondsLeft = 0;
    bool m_unknownCount = false, m_shades = true, m_selects = false;

    WeakPtr<IItemFrameListener> m_listener;
    Handler<ItemFrameEvent, ItemFrame*> m_eventCallback;
    std::function<void()> m_doubleClick;
};
