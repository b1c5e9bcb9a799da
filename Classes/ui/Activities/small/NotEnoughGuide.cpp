/*
 * Shows a red message about something the player lacks, with links to places that provide it.
 * NotEnoughGuideTip picks the topic and opens the window, or shows just a tip if there is nowhere
 * to send the player. A clicked link is remembered in m_target, the other windows are told to go,
 * and a moment later leave closes this one and passes the target to followGuideLink.
 */
#include "ui/Activities/small/NotEnoughGuide.h"

#include "game/guide/Features.h"
#include "game/records/PlayerData.h"
#include "game/tables/GuideTables.h"
#include "game/world/OwnPlayer.h"
#include "game/world/World.h"
#include "ui/Activities/daily/RewardHelper.h"
#include "ui/Activities/luck/CWishTree.h"
#include "ui/Activities/luck/CallOfStar.h"
#include "ui/Activities/small/NotEnoughGuideNotices.h"
#include "ui/Activities/small/NotEnoughGuideTexts.h"
#include "ui/Shell/UIMediator.h"
#include "ui/Shell/openers/Opener.h"
#include "ui/widgets/frames/GameWindow.h"
#include "ui/widgets/lists/Column.h"
#include "ui/widgets/notices/texttip.h"
#include "ui/widgets/texts/ColorLabel.h"
#include "ui/widgets/texts/FittedLine.h"

namespace
{
constexpr int GuideTag = 125, GuideZ = 1000;
constexpr int NoHint = 0;

struct Topic
{
    const char* name;   // in the handbook
    int hint;
};
// NotEnoughGuideTip uses the value of E_UNDERCONSUMPTION_TYPE as the index here, so the rows must
// keep the order of that enum.
constexpr Topic Topics[] = {
    // by what the player lacks
    {"star", NotEnoughGuideText::StarStones},
    {"money", NotEnoughGuideText::Silver},
    {"stone", NotEnoughGuideText::Stones},
    {"Activity", NotEnoughGuideText::Energy},
    {"laier", NotEnoughGuideText::Laier},
    {"jinghua", NotEnoughGuideText::Essence},
    {"Mithril", NotEnoughGuideText::Mithril},
    {"emblem", NotEnoughGuideText::Emblems},
    {"zhanhun", NoHint},
};

// The places are copied, so leaving some out does not touch the guide tables. A place with openlv
// 20 is dropped at level 19 and kept at 20.
std::vector<_GuideData> placesOf(const Topic& topic)
{
    std::vector<_GuideData> places = World::getGuideData().topics[topic.name];
    const int level = player().level;
    std::erase_if(places, [level](const _GuideData& place) { return level < place.openlv; });
    return places;
}

// This only turns a link grey; it can still be clicked. Features without a case here count as not
// used up.
bool isUsedUp(int feature)
{
    switch (feature)
    {
    case Feature::StarSummoning:
        return !CallOfStar::hasStarsLeft();
    case Feature::WishTree:
        return !CWishTree::IsShow();
    case Feature::SignIn:
        return RewardHelper::getInstance()->isTodayAlreadySignIn();
    case Feature::ContinuousLogin:
        return !RewardHelper::getInstance()->isContinuousLoginHaveReward();
    default:
        return false;
    }
}

// Says what is missing, and links to the places where it is to be had.
class NotEnoughGuide : public GameWindow
{
public:
    bool init(const std::string& failure, const Topic& topic);

private:
    void addHeading(const std::string& failure, const std::string& hint);
    Node* createLink(const _GuideData& place);
    void choose(int target);
    void leave();

    int m_target = 0;
};

bool NotEnoughGuide::init(const std::string& failure, const Topic& topic)
{
    if (!GameWindow::init({410, 350})) return false;
    putBox(this, {0, 0, 410, 350}, "WishTree/tipsbg.png");
    addHeading(
        failure, text(NotEnoughGuideText::WhereToGet) + (topic.hint == NoHint ? "" : text(topic.hint)));

    Column* links = Column::create(30);
    for (const _GuideData& place : placesOf(topic)) links->append(createLink(place));
    putScrolling(this, {0, 15, 410, 225}, links, false);
    addCloseButton({10, 10, {0.5f, 0.5f}}, "Npc/CloseButton_Select.png", "Npc/CloseButton_Normal.png");
    return true;
}

void NotEnoughGuide::addHeading(const std::string& failure, const std::string& hint)
{
    put(this, Sprite::create("dividingStrip_1.png")).anchor(0.5f, 0).at(205, 255);
    const Node* icon = put(this, Sprite::create("WishTree/waringErr.png")).anchor(0, 0.5f).at(20, 302.5f);
    // With an icon 40 wide the words start at 70 and have 410 - 10 - 70 = 330 of room. Without the
    // picture they start at 30.
    const float x = 30 + (icon ? icon->getContentSize().width : 0);
    const float room = getContentSize().width - 10 - x;
    put(this, FittedLine::create(room, {label(failure, 18, Red)})).at(x, 307.5f);
    put(this, FittedLine::create(room, {label(hint)})).anchor(0, 1).at(x, 297.5f);
}

Node* NotEnoughGuide::createLink(const _GuideData& place)
{
    const Color3 color = isUsedUp(place.id) ? Color3{122, 122, 122} : Green;
    UIGButton* link = UIGButton::create(
        CreatLabelWithUnderLineExtern(place.name + text(NotEnoughGuideText::GoThere), 18, 1, color, color));
    // The id is copied, because place belongs to a temporary list that is gone once init has built
    // the links.
    link->setClick({this, [this, id = place.id] { choose(id); }});
    const float height = link->getContentSize().height;
    Node* row = Placed(Node::create()).size(410, height);
    put(row, Sprite::create("Npc/Direct.png")).anchor(0, 0.5f).at(75, height / 2);
    put(row, FittedLine::create(410 - 5 - 130, {link})).at(130, 0);
    return row;
}

// The other windows go first, so that they are out of the way when the target opens.
void NotEnoughGuide::choose(int target)
{
    // Zero means that nothing is chosen yet. Afterwards further clicks are ignored, so that leave
    // is scheduled only once.
    if (m_target) return;
    scheduleOnce(&NotEnoughGuide::leave, 0.01f);
    notify(NotEnoughGuideNotice::LedAway);
    m_target = target;
    closeFeaturePanel();
}

void NotEnoughGuide::leave()
{
    // The target is taken out first, since this window may no longer exist after close().
    const int target = m_target;
    close();
    followGuideLink(target);
}
}

void NotEnoughGuideTip(E_UNDERCONSUMPTION_TYPE kind, std::string text)
{
    if (isWindowOpen(GuideTag)) return;
    const auto index = std::size_t(kind);
    // The index is checked before Topics is used; a negative kind would turn into a huge number
    // and fail the same check.
    if (index >= std::size(Topics) || placesOf(Topics[index]).empty()) return ShowTexttip(text, Red);
    openInScene(created(new NotEnoughGuide, text, Topics[index]), GuideTag, GuideZ);
}

// The dungeon map and the quests have calls of their own; any other id is handed to the hub as it
// is.
void followGuideLink(int id)
{
    UIMediator* hub = UIMediator::getInstance();
    if (id == GuideLink::DungeonMap)
        hub->onCopyMapPanelMenu(nullptr);
    else if (id == GuideLink::Quests)
        hub->onTaskMenu(nullptr);
    else
        hub->onIntoMenu(id);
}
