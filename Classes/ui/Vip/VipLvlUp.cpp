/*
 * Shows the lines of the player's level and, up to level 9, those of the next one on a second
 * page. init lays out the fixed parts, then showPage fills the labels and the list, and runs again
 * at each click on an arrow. Lines with a link id get a button that opens a feature through the
 * Links table and closes the window. The level and the time left come straight from the player.
 */
#include "ui/Vip/VipLvlUp.h"

#include "common/Texts.h"
#include "game/guide/GuideResultManager.h"
#include "game/world/OwnPlayer.h"
#include "ui/Pay/PayNotices.h"
#include "ui/Shell/menus/PressMenu.h"
#include "ui/Vip/VIPController.h"
#include "ui/Vip/VipLevels.h"
#include "ui/Vip/VipLook.h"
#include "ui/Vip/VipTexts.h"
#include "ui/widgets/Layers.h"
#include "ui/widgets/Looks.h"
#include "ui/widgets/lists/Column.h"
#include "ui/widgets/texts/Line.h"

namespace
{
constexpr int LastBadge = 11, LastLevelWithTwoPages = 9;
constexpr int Day = 24 * 60 * 60;

// By their link id, from 1
constexpr void (*Links[])() = {
    press<&UIMediator::oneDailyTask>,         press<&UIMediator::onSignInMenu>,
    press<&UIMediator::onAlchemistMenu>,      press<&UIMediator::onRunesMenu>,
    press<&UIMediator::onMallMenu>,           press<&UIMediator::onAuctionMenu>,
    press<&UIMediator::onWishTreeMenu>,       press<&UIMediator::onGoldMiningMenu>,
    press<&UIMediator::onCultureMenu>,        press<&UIMediator::onBlacksmithMenu>,
    press<&UIMediator::onDianFengDuiJueMenu>,
};

const PlayerVip& vip()
{
    return player().playerVip;
}
}

VipLvlUp* VipLvlUp::create()
{
    return created(new VipLvlUp);
}

bool VipLvlUp::init()
{
    Node* background = orRoom(Sprite::createWithFrameName("vipLvlUpBG.png"), {760, 520});
    if (!GameWindow::init(background->getContentSize())) return false;
    put(this, background).center();
    const auto [width, height] = getContentSize();
    // A level above 11 takes the last badge. This must be set before the parts below, which read
    // it.
    m_level = std::clamp(vip().level, 0, LastBadge);

    addCloseButton({23, 7}, "Npc/CloseButton_Normal.png", "Npc/CloseButton_Select.png");
    const Rect about = put(this, textButton(text(VipText::AboutVip), {this, &VipLvlUp::tabToVIPIntroduction}))
                           .at((width - 198) / 2, 3)
                           ->boundingBox();
    put(this, textButton(text(VipText::Recharge), {this, &VipLvlUp::tabToVIPView}, {}, buttonSize(0.7f)))
        .at(width - 208, height - 134);

    const Point badge{70, height - 124};
    putSheetPicture(this, formatText("VIPsmall%d.png", m_level)).at(badge);
    __setMultiWord(badge + Point{30, -20});
    m_levelLabel = put(this, label("", 20, Ochre)).anchor(0, 1).at(badge - Point{0, 55});
    const Rect hint = put(this, label(text(VipText::LevelUpHint), 19, Ochre))
                          .anchor(0.5f, 0)
                          .at(width / 2, about.top() + 62)
                          ->boundingBox();
    m_listBottom = hint.top() + 14;
    __setTurnPage(hint.y - 59);
    put(this, m_lines = Node::create());
    // Needs m_pageLabel, m_levelLabel, m_lines and m_listBottom, so it comes after all of them.
    // m_page is still 0, hence page 1 counts as new.
    showPage(1);

    announceEnd();
    tutorial().AddUI(this, GuideWindow::VipLevelUp);
    return true;
}

// `place` is the line's upper left corner.
void VipLvlUp::__setMultiWord(Point place)
{
    if (vip().leftSecond < Day) return;
    constexpr Color3 Words{250, 180, 0};
    // Rounds up, except for a rest under about 86 seconds: 90000 seconds give 2 days, but 86450
    // give 1.
    const int days = int(double(vip().leftSecond) / Day + 0.999);
    const Node* last =
        put(this, label(formatText(VipText::ExpiryStart, m_level + 1), 20, Bright)).anchor(0, 1).at(place);
    // Each piece is placed after the one before it, through `last`, so the calls must keep the
    // order of the sentence. Negative gaps draw pieces closer.
    const auto add = [this, &last](float gap, Node* piece) { last = putAfter(this, last, {gap, 0}, piece); };
    add(2, label(formatText("%d ", days), 20, Lime));
    add(-3, label(text(VipText::ExpiryDays), 20, Words));
    add(0, label(formatText("%d ", getVipLevelUpAmount(vip())), 20, Lime));
    add(-1, Placed(goldIcon()).scale(0.75f));
    add(-8, label(formatText(VipText::ExpiryEnd, m_level + 1), 20, Words));
}

void VipLvlUp::__setTurnPage(float y)
{
    const bool hasTwoPages = m_level <= LastLevelWithTwoPages;
    const float middle = getContentSize().width / 2;
    for (int page : {1, 2})
    {
        UIGButton* arrow =
            button("nomralNextPage.png", "selectedNextPage.png", this, [=, this] { showPage(page); });
        if (page == 2) arrow->replaceDisable(Sprite::create("disableNextPage.png"));
        const float side = page == 1 ? -1 : 1;
        put(this, arrow).anchor(0.5f, 0).at(middle + side * (41 + arrow->getContentSize().width / 2), y);
        arrow->setScaleX(side);
        arrow->setEnableTouch(hasTwoPages, true);
    }
    m_pageLabel = label("1", 22, White);
    const float left = middle - m_pageLabel->getContentSize().width - 5;
    put(this, Line::create({m_pageLabel, label(hasTwoPages ? "/2" : "/1", 22, White)}, 3)).at(left, y + 10);
}

void VipLvlUp::showPage(int page)
{
    // Stores the new page and compares the old one, so a click for the page in sight doesn't
    // rebuild the list or lose its place.
    if (std::exchange(m_page, page) == page) return;
    m_pageLabel->setText(std::to_string(page));
    m_levelLabel->setText(formatText(VipText::LevelPrivileges, m_level + page - 1));

    Column* lines = Column::create();
    for (const lineData& line : LoadVipIntroduce(vip().level + page - 1)) lines->append(createLine(line));
    m_lines->removeAllChildren();
    putScrolling(m_lines, {70, m_listBottom, 600, 148}, lines);
}

Node* VipLvlUp::createLine(const lineData& line)
{
    Label* words = label(line.text, 20, {200, 190, 144});
    Node* row = Placed(Node::create()).size(600, words->getContentSize().height + 29);
    put(row, words).anchor(0, 0);
    // The id is copied, as the line belongs to a list that is gone when the button is clicked.
    auto follow = [this, id = line.linkId] { onLinkToOtherSystem(id); };
    const float listX = getScreenMiddle().x - getContentSize().width / 2 + 70;   // on the screen
    if (line.linkId > 0)
        put(row, textButton(text(VipText::Go), {this, follow}, {19}, buttonSize(0.7f))).at(listX + 280, -10);
    return row;
}

void VipLvlUp::onLinkToOtherSystem(int linkId)
{
    // An id past the table does nothing and leaves the window open. Ids below 1 never come here,
    // since createLine gives them no button.
    if (linkId > int(std::size(Links))) return;
    Links[linkId - 1]();
    close();
}

void VipLvlUp::tabToVIPIntroduction()
{
    // After close() nothing of this window is touched. The panel may be null, hence the test.
    close();
    if (VIPController* panel = openVipPanel(SceneTag::FeaturePanel)) panel->tabToLvlIntro();
}

void VipLvlUp::tabToVIPView()
{
    notify(PayNotice::OpenPayList);
    close();
}
