#pragma once

#include "engine/scene/Node.h"
#include "game/guide/GuideIds.h"

struct ActivityData;
struct ActivityEntry;

// A feature's card in the activity hub, grey while it is closed. Its tag is the feature's id.
class ActivityBaseItem : public Node
{
public:
    // Null for a feature that is locked or has no record. The handler is called after its window has opened.
    static ActivityBaseItem* create(const ActivityEntry& entry, UI_Enum page, Handler<> opened);
    bool init(const ActivityEntry& entry, UI_Enum page, Handler<> opened);
    void onEnter() override;

    void refrashEffects();
    bool mayOpen() const;   // the feature has opened, but the card is still grey

    // The hours that come next, of lists like "10#20:30"; empty without any.
    static std::string getTimeFormatString(const std::string& starts, const std::string& ends);

private:
    void addTexts(const ActivityData& data, const Node* icon);
    void addWishCount();
    void addTimeLeft(int seconds, float x);
    void clickCallBack();

    const ActivityEntry* m_entry = nullptr;
    UI_Enum m_page{};
    bool m_isOpen = false;
    WeakPtr<Node> m_glow;
    Handler<> m_opened;
};
