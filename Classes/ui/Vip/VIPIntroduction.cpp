#include "ui/Vip/VIPIntroduction.h"

#include "common/Texts.h"
#include "common/files/WindowTable.h"
#include "game/world/World.h"
#include "ui/Vip/VipLevels.h"
#include "ui/Vip/VipLook.h"
#include "ui/Vip/VipTexts.h"
#include "ui/widgets/Pictures.h"
#include "ui/widgets/lists/Column.h"

namespace
{
constexpr int Specials = 4;

Point middleOfColumn(const Node* bar, int level)
{
    return {157.f + 61 * level, bar->getContentSize().height / 2};
}

Node* createValue(const std::string& value)
{
    if (value == "e") return Sprite::create("VIPCheck.png");
    return label(value, 18, VipCream);
}
}

VIPIntroduction* VIPIntroduction::create()
{
    return created(new VIPIntroduction);
}

bool VIPIntroduction::init()
{
    for (int index = 0; index < Specials; ++index)
    {
        const float x = 180 + 200 * index;
        put(this, Sprite::createWithFrameName(formatText("VIPSpecialIcon%d.png", index + 1)))
            .anchor(0.5f, 1)
            .at(x, 528);
        put(this, Label::create(text(VipText::FirstSpecial + index), "Arial", 18, {.box = {140, 60}}))
            .color(VipCream)
            .anchor(0.5f, 1)
            .at(x, 424);
    }
    putBox(this, {45, 148, 870, 220}, "FrameUnselect.png");
    const bool isDetailed = World::getInstance()->isVipDescriptReadFromPropXml();
    put(this,
        paragraph(text(isDetailed ? VipText::Description : VipText::PlainDescription), 845, 19, VipCream))
        .anchor(0, 0.5f)
        .at(60, 258);
    return true;
}

VIPLvlIntroduction* VIPLvlIntroduction::createWithVipLvl(int level)
{
    return created(new VIPLvlIntroduction, level);
}

bool VIPLvlIntroduction::init(int level)
{
    m_level = level;
    const WindowTable file("config/vipPower.xml", "vipPower", text(VipText::PowersMissing));
    std::vector<VipPowerData> powers;
    parseRows(file.getRoot(), "power", powers);

    Column* table = Column::create();
    table->append(createHeader());
    for (const VipPowerData& power : powers) table->append(createRow(power));
    table->append(Sprite::createWithFrameName("vipLvlIntoBar3.png"));
    const float width = table->getContentSize().width;
    putScrolling(this, {480 - width / 2, 108, width, 420}, table, false);
    return true;
}

Node* VIPLvlIntroduction::createHeader() const
{
    Node* bar = Sprite::createWithFrameName("vipLvlIntoBar1.png");
    if (!bar) return nullptr;
    put(bar, Sprite::createWithFrameName("VIPSpecialStr.png")).anchor(0, 0).at(55, 7);
    highlight(bar, Sprite::createWithFrameName("VipHighLight1.png"));
    for (int level = 1; level <= VipPowerData::Levels; ++level)
        put(bar, Sprite::createWithFrameName(formatText("VIPsmall%d.png", level)))
            .at(middleOfColumn(bar, level));
    return bar;
}

Node* VIPLvlIntroduction::createRow(const VipPowerData& power) const
{
    Node* bar = Sprite::createWithFrameName("vipLvlIntoBar2.png");
    if (!bar) return nullptr;
    put(bar, label(power.named, 22, VipCream)).anchor(0, 0).at(20, 8);
    highlight(bar, Sprite::create("VipHighLight2.png"));
    for (int level = 1; level <= VipPowerData::Levels; ++level)
        put(bar, createValue(power.values[level - 1])).at(middleOfColumn(bar, level));
    return bar;
}

void VIPLvlIntroduction::highlight(Node* bar, Sprite* light) const
{
    if (m_level >= 1 && m_level <= VipPowerData::Levels) put(bar, light).at(middleOfColumn(bar, m_level));
}
