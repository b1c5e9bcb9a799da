#pragma once

#include "engine/widgets/ScrollView.h"
#include "game/guide/GuideIds.h"
#include "ui/widgets/frames/GameWindow.h"

#include <optional>

class ActivityBaseItem;

// The activity hub: a card for each feature of a page, the open ones first. With several pages it has tabs.
class DailyActivityPanel : public GameWindow, public ScrollViewDelegate
{
public:
    static constexpr UI_Enum SystemTab{80037};   // a page, as GuideWindow::ActivityTab and RewardTab are

    // Null when its page has nothing to show.
    static DailyActivityPanel* create(const std::vector<UI_Enum>& pages, const std::string& caption);
    bool init(const std::vector<UI_Enum>& pages, const std::string& caption);

    static bool someItemCanShow(UI_Enum page);
    static bool someItemShowEffect(UI_Enum page);

    bool refreshAllItems();   // false, and the cards stay, when there would be none
    std::optional<Rect> getButtonRectByTag(int feature) const;   // of a card that is wholly in sight
    void close() override;
    void scrollViewDidScroll(ScrollView*) override;

private:
    bool isGuided() const { return m_page == GuideWindow::ActivityTab || m_page == GuideWindow::RewardTab; }
    void addTabs(std::vector<UI_Enum> pages);
    void joinTutorial(Node* closeButton);
    void layOutItems();
    void onNews();
    void onWaitPanelClose(bool& isScreenFree);

    UI_Enum m_page{};
    ScrollView* m_list = nullptr;
    std::vector<ActivityBaseItem*> m_items;
};
