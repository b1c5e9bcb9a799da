/*
 * Asks for the member's skills, stays hidden until the list arrives, and then shows their bonuses
 * beside two pages of skills. Both the first list and the answer to an upgrade come in through
 * onSkills, which stores them in m_learnt and has updateSkill build the display anew. m_means
 * keeps the library level and contribution that the display was built with; renewSkills compares
 * it with the present ones and rebuilds only on a difference. A press on a skill's add button goes
 * through askToLearn to a request, whose answer closes the circle.
 */
#include "ui/Army/station/ArmyLibrary.h"

#include "common/Notices.h"
#include "game/tables/SkillTable.h"
#include "net/Requests.h"
#include "net/common/ReadNetData.h"
#include "proto/GetPlayerArmySkillListProto.pb.h"
#include "ui/Army/ArmyNotices.h"
#include "ui/Army/ArmyTexts.h"
#include "ui/Army/ArmyWidgets.h"
#include "ui/widgets/Pictures.h"
#include "ui/widgets/lists/Column.h"
#include "ui/widgets/lists/UIGPageView.h"
#include "ui/widgets/notices/CheckChain.h"

namespace
{

constexpr int CellsInRow = 4;
constexpr Size PageSize{533, 240};

constexpr Color3 Mango{255, 149, 0};

// Attributes count from 5 and rows from 1, so 5 gives the first name and 16 the twelfth. A number
// outside that range has no row and gives an empty text.
std::string nameOfBonus(int attribute)
{
    constexpr int firstAttribute = 5;
    constexpr std::array<int, 12> names{
        Text::PropertyHp,
        Text::PropertyMp,
        Text::AttributePhysicalAttack,
        Text::AttributeMagicAttack,
        Text::AttributePhysicalDefence,
        Text::AttributeMagicDefence,
        Text::AttributeFatal,
        ArmyText::BonusTenacity,
        ArmyText::BonusPenetration,
        ArmyText::BonusBlock,
        ArmyText::BonusHit,
        Text::AttributeAvoid};
    const int* name = rowOfLevel(names, int64_t(attribute) - firstAttribute + 1);
    return name ? text(*name) : "";
}
}

ArmyLibrary* ArmyLibrary::create(Army* army)
{
    return created(new ArmyLibrary, army);
}

bool ArmyLibrary::init(Army* army)
{
    if (!ArmyBuildingWindow::init(army, ArmyLibraryType)) return false;
    putBox(this, {25, 25, 150, 290});
    putBox(this, {185, 25, 533, 290});
    putBox(this, {25, 320, 695, 100});
    Node* top = putBox(this, {27, 322, 687, 96}, "armyBox.png");
    m_level = put(top, label("")).anchor(0, 0).at(15, 65);
    // Sets the level text before the progress is placed at the label's right edge. No pages exist
    // yet, so the call draws no skills.
    onBuilt();
    put(top, createProgress()).at(m_level->boundingBox().right(), 20);
    // Holds all that updateSkill throws away and rebuilds, apart from the boxes, which stay.
    m_display = put(this, Node::create());

    listen(UiNotice::ArmySkills, &ArmyLibrary::onSkills);
    listen(UiNotice::UpgradeArmySkill, &ArmyLibrary::onSkills);
    listen(ArmyNotice::Changed, &ArmyLibrary::renewSkills);
    askAndHide(MessageId::ArmySkills);
    return true;
}

void ArmyLibrary::onBuilt()
{
    m_level->setText(text(ArmyText::LibraryLevel) + std::to_string(getState().level));
    renewSkills();
}

void ArmyLibrary::renewSkills()
{
    // Without pages the first list has not come yet, and there is nothing to renew.
    if (m_pages && m_means != getMeans()) updateSkill();
}

void ArmyLibrary::onSkills(const CReadNetData& packet)
{
    m_learnt.parser(
        m_learnt.playerArmySkill, packet.parse<proto::getPlayerArmySkillList::GetPlayerArmySkillList>());
    setVisible(true);
    updateSkill();
}

// Searches the learnt skills for the id. A negative level counts as 0, which keeps the row index
// in askToLearn from falling below 0.
int ArmyLibrary::getSkillLv(int skillId) const
{
    auto skill = std::ranges::find(m_learnt.playerArmySkill, skillId, &PlayerArmySkill::skillId);
    return skill == m_learnt.playerArmySkill.end() ? 0 : std::max(skill->skillLevel, 0);
}

void ArmyLibrary::updateSkill()
{
    // Taken before the pages are built, because addSkill decides by it which skills get an add
    // button and hands it to their tips.
    m_means = getMeans();
    // The old page view is removed with the other children in the next step, so its page must be
    // read now; after the rebuild the member is back on the page he was looking at.
    const int page = m_pages ? m_pages->getPageIndex() : 0;
    m_display->removeAllChildren();
    putScrolling(m_display, {29, 29, 150, 282}, createBonuses(), false);

    m_pages = put(m_display, UIGPageView::create(PageSize)).at(185, 40);
    m_pages->setLevelTouchPriority(-1);
    m_pages->setIndexIcon(Sprite::create("1.png"), Sprite::create("2.png"));
    m_pages->addPage(createPage(0, 8));
    m_pages->addPage(createPage(8, 4));
    m_pages->jumpToPage(page);
}

Node* ArmyLibrary::createBonuses() const
{
    Column* lines = Column::create(20);
    lines->append(Node::create());   // as much room above as between them
    lines->append(label(text(ArmyText::Bonuses), 18, Mango));
    const std::vector<ArmySkill>& skills = armyRules().skills;
    for (const PlayerArmySkill& learnt : m_learnt.playerArmySkill)
    {
        auto skill = std::ranges::find(skills, learnt.skillId, &ArmySkill::sType);
        const ArmySkillData* row =
            skill == skills.end() ? nullptr : rowOfLevel(skill->levels, learnt.skillLevel);
        // A learnt skill that is not in the rules, or whose level has no row there, gets no line.
        if (!row) continue;
        lines->append(Line::create(
            {label(nameOfBonus(skill->addAttribute), 18, Mango),
             label(formatText("+%d", row->addValue), 18, Yellow)}));
    }
    return lines;
}

Node* ArmyLibrary::createPage(std::size_t first, std::size_t count)
{
    Node* page = Node::create();
    const std::vector<ArmySkill>& skills = armyRules().skills;
    // Stops at the end of the rules: with 10 skills the second page, which starts at 8, gets two,
    // and with 8 or fewer it stays empty. The place handed on counts from 0 on each page.
    for (std::size_t index = first; index < std::min(first + count, skills.size()); ++index)
        addSkill(page, skills[index], int(index - first));
    return page;
}

void ArmyLibrary::addSkill(Node* page, const ArmySkill& skill, int place)
{
    const std::string frame = "skillUi/activeIconBox.png", disc = "op_button.png",
                      board = "skillUi/displayLv.png";
    const auto [width, height] = pictureSize(frame, {122, 115});
    const Size size = pictureSize(disc, {88, 88}), plateSize = pictureSize(board, {64, 25});
    // Four cells must fit the page, so the step is capped at (533 - 10) / 4 = 130.75. A frame 122
    // wide gives 130, one 130 wide would give 138 and is held to 130.75.
    const float step = std::min(width + 8, (PageSize.width - 10) / CellsInRow);
    // The first four places form the upper row. With a frame of 122 by 115, place 2 stands at
    // (270, 125) and place 5 at (140, 0).
    const Point corner{step * (place % CellsInRow) + 10, place < CellsInRow ? height + 10 : 0};
    // The disc sits at the frame's left, 3 below its top: a height of 115 and a disc of 88 put its
    // foot at 24 and its middle at (44, 68).
    const Rect ring{0, height - size.height - 3, size.width, size.height};
    const Point middle{ring.width / 2, ring.middle().y};
    const int level = getSkillLv(skill.sType);

    // Its plate lies over the next row, and the button that raises it over the next skill.
    Node* cell = putBox(page, {corner.x, corner.y, width, height}, frame).z(-place);
    put(cell, Sprite::create(disc)).at(middle);
    // Captures copies of the skill and its level, so the tip shows them as they were when the cell
    // was built.
    auto showTip = [=, this] { open(ArmySkillTip::create(corner + middle, skill, level, m_means)); };
    put(cell, UIGButton::create(getSkillSpriteIcon(skill.icon)))
        .anchor(0.5f, 0.5f)
        .at(middle)
        .click(this, showTip)
        ->setTouchScale(1);
    // Hangs centred under the disc and overlaps it by 3: with the foot at 24 and a plate 25 high
    // it starts at 2.
    Node* plate = putBox(
        cell,
        {middle.x - plateSize.width / 2, ring.y - plateSize.height + 3, plateSize.width, plateSize.height},
        board);
    caption(plate, formatText("%d/%d", level, skill.levels.size()), 20, Honey);

    // There is no next row at the highest level, and so no add button. Below it both needs must be
    // met, the same two that ArmySkillTip colours green or red.
    const ArmySkillData* next = rowOfLevel(skill.levels, int64_t(level) + 1);
    if (next && m_means.libraryLevel >= next->needTSGLev && m_means.contribution >= next->needGongXian)
        put(cell, button(
                      "skillUi/addButtonDown.png", "skillUi/addButtonUp.png", this,
                      [=, this] { askToLearn(skill); }))
            .anchor(0, 1)
            .at(ring.right() - 14, ring.top() - 4);
}

void ArmyLibrary::askToLearn(const ArmySkill& skill)
{
    // Here level is the one to reach, and its row is at level - 1: from level 2 the question names
    // level 3 and the price in levels[2]. That row must exist, which holds because addSkill makes
    // the button only when there is a next one.
    const int id = skill.sType, level = getSkillLv(id) + 1;
    const std::string question = text(ArmyText::WillYouSpend) +
                                 std::to_string(skill.levels[level - 1].needGongXian) +
                                 text(ArmyText::ToRaise) + skill.sName + text(ArmyText::RaiseTo) +
                                 std::to_string(level) + text(ArmyText::Levels);
    // The id and level are copied, so the request asks for just what the question named.
    CheckChain(this).confirm(question, {text(ArmyText::LearnTitle)}).then([=] {
        ask(MessageId::UpgradeArmySkill, id, level);
    });
}
