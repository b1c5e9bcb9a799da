/*
 * Lays out two pages: one with four captioned icons above a framed description, and one with a
 * scrolling table of privileges by level. The table is built from the bottom upwards, one bar for
 * each power read from the configuration, with the header on top. addBars has to run first,
 * because highlight and addValues measure from the header's rectangle that it stores. Much of the
 * spacing follows from picture sizes, so exchanging a picture can move the columns.
 */
#include "ui/Vip/VIPIntroduction.h"

#include "common/Texts.h"
#include "common/files/WindowTable.h"
#include "common/nodes/Screen.h"
#include "game/world/World.h"
#include "ui/Vip/VipLevels.h"
#include "ui/Vip/VipLook.h"
#include "ui/Vip/VipTexts.h"
#include "ui/widgets/Looks.h"
#include "ui/widgets/Pictures.h"
#include "ui/widgets/lists/Column.h"

#include <ranges>

namespace
{
constexpr int Specials = 4;
constexpr float CellWidth = 61, CellHeight = 46;   // of the table
}

VIPIntroduction* VIPIntroduction::create()
{
    return created(new VIPIntroduction);
}

bool VIPIntroduction::init()
{
    Rect box;   // of the last caption
    for (int index = 0; index < Specials; ++index)
    {
        Sprite* icon =
            orRoom(Sprite::createWithFrameName(formatText("VIPSpecialIcon%d.png", index + 1)), {100, 100});
        const float width = icon->getContentSize().width;
        // Four icons and three gaps of 100 are centred together. With icons 100 wide on a screen
        // of 960, the row takes 700, starts at 130 and advances by 200.
        const float x = (getScreenWidth() - 4 * width - 300) / 2 + index * (width + 100);
        const Rect place = getNodeRect(put(this, icon).anchor(0, 1).at(x, getScreenHeight() - 112));
        Label* words =
            Label::create(text(VipText::FirstSpecial + index), "Arial", 18, {.box = {width + 40, 60}});
        // The caption hangs from the middle of the icon's lower edge. The last one's box is kept
        // to place the frame under it.
        box = put(this, words).color(Cream).anchor(0.5f, 1).at(place.middle().x, place.y)->boundingBox();
    }
    // The frame is 220 high, so its top meets the lower edge of the last caption.
    const Point corner{(getScreenWidth() - 870) / 2, box.y - 220};
    putBox(this, {corner.x, corner.y, 870, 220}, "FrameUnselect.png");
    const bool isDetailed = World::getInstance()->isVipDescriptReadFromPropXml();
    put(this, paragraph(text(isDetailed ? VipText::Description : VipText::PlainDescription), 845, 19, Cream))
        .anchor(0, 0)
        .at(corner + Point{15, 10});
    return true;
}

VIPLvlIntroduction* VIPLvlIntroduction::createWithVipLvl(int level)
{
    return created(new VIPLvlIntroduction, level);
}

bool VIPLvlIntroduction::init(int level)
{
    const WindowTable file("config/vipPower.xml", "vipPower", text(VipText::PowersMissing));
    // The powers must be there before the bars, since their number decides how high the table
    // gets.
    parseRows(file.getRoot(), "power", m_powers);

    constexpr float ViewHeight = 420;
    m_table = Node::create();
    addBars();
    highlight(level);
    addValues();
    // A short table is still as high as the view; a longer one reaches up to the header's top.
    Placed(m_table).size(m_header.width, std::max(m_header.top(), ViewHeight));
    putScrolling(this, {0, 108, m_header.right(), ViewHeight}, m_table, false);
    return true;
}

void VIPLvlIntroduction::addBars()
{
    Placed<Sprite> foot = putSheetPicture(m_table, "vipLvlIntoBar3.png", {870, 8});
    const float x = (getScreenWidth() - getNodeRect(foot).width) / 2;
    const auto addBar = [=, this](const char* picture, float y) {
        return getNodeRect(putSheetPicture(m_table, picture, {870, 45}).at(x, y));
    };
    float top = getNodeRect(foot.at(x, 0)).top();
    // Backwards, as the stack grows upwards and the first power must end up right below the
    // header. With a foot of 8 and bars of 45, two powers lie at 8 and 53 and the header at 98.
    for (const VipPowerData& power : m_powers | std::views::reverse)
    {
        const Rect bar = addBar("vipLvlIntoBar2.png", top);
        put(m_table, label(power.named, 22, Cream)).anchor(0, 0).at(bar.x + 20, bar.y + 8);
        top = bar.top();
    }
    m_header = addBar("vipLvlIntoBar1.png", top);
}

void VIPLvlIntroduction::highlight(int level)
{
    // A level without a column, such as 0, highlights nothing.
    if (level < 1 || level > VipPowerData::Levels) return;
    Placed<Sprite> light = putSheetPicture(m_table, "VipHighLight1.png", {56, 42});
    // Level 1 with a picture 56 wide lands at 127 + 61 = 188 from the header's left edge; each
    // further level adds 61, the same as CellWidth.
    const float x = m_header.x + 127 + level * (getNodeRect(light).width + 5);
    light.at(x, m_header.y - 1);
    // A picture 41 high gives steps of 46, which matches CellHeight.
    const float step = pictureSize("VipHighLight2.png", {56, 41}).height + 5;
    for (int row = 0; row < int(m_powers.size()); ++row)
        putPicture(m_table, "VipHighLight2.png").at(x, m_header.y - (row + 1) * step);
}

void VIPLvlIntroduction::addValues()
{
    const Point place{m_header.x + 55, m_header.y + 7};
    const float left = getNodeRect(putSheetPicture(m_table, "VIPSpecialStr.png", {79, 30}).at(place)).right();
    const Size check = pictureSize("VIPCheck.png", {25, 25});
    for (int column = 0; column < VipPowerData::Levels; ++column)
    {
        const float x = left + column * CellWidth;
        // Column 0 is level 1. From level 10 on the picture starts 4 further left.
        putSheetPicture(m_table, formatText("VIPsmall%d.png", column + 1))
            .at(x + (column < 9 ? 61 : 57), place.y);
        for (int row = 0; row < int(m_powers.size()); ++row)
        {
            const std::string& value = m_powers[row].values[column];
            // The value "e" stands for a check mark; other values are printed as they are. The
            // mark's steps come from its own size: 25 + 36 = 61 across and 25 + 21 = 46 down,
            // equal to the cell. A mark of another size would drift out of its cells.
            if (value == "e")
                put(m_table, Sprite::create("VIPCheck.png"))
                    .anchor(0, 1)
                    .at(left + 68 + column * (check.width + 36), m_header.y - 13 - row * (check.height + 21));
            else
                put(m_table, label(value, 18, Cream))
                    .at(x + 53 + CellWidth / 2, m_header.y - 4 - (row + 0.5f) * CellHeight);
        }
    }
}
