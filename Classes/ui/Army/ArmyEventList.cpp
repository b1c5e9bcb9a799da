#include "ui/Army/ArmyEventList.h"

#include "common/Texts.h"
#include "ui/Army/ArmyTexts.h"
#include "ui/Army/ArmyWidgets.h"
#include "ui/widgets/Pictures.h"
#include "ui/widgets/lists/RecordList.h"

namespace
{
constexpr Color3 Leaf{78, 153, 67};
constexpr Size RowSize{722, 52};

Color3 colorOfName(char digit)
{
    return digit == '2' ? Color3{125, 125, 125} : digit == '3' ? Amber : Leaf;
}

const std::string& nameOfKind(int type)
{
    constexpr int names[] = {ArmyText::EventUpgrade, ArmyText::EventMembers, ArmyText::EventDonation};
    return text(type >= 1 && type <= std::ssize(names) ? names[type - 1] : ArmyText::Events);
}
}

LabeTTFColorData splitEventText(std::string_view event)
{
    LabeTTFColorData pieces;
    while (true)
    {
        const std::size_t open = event.find('['), mark = event.find('#', open), end = event.find(']', mark);
        if (end == event.npos) break;
        if (open > 0) pieces.push_back({std::string(event.substr(0, open)), Pale});
        pieces.push_back({std::string(event.substr(open, mark - open)) + "]", colorOfName(event[mark + 1])});
        event.remove_prefix(end + 1);
    }
    pieces.push_back({std::string(event), Pale});
    return pieces;
}

ArmyAnalytic* ArmyAnalytic::create(const std::string& event, int width)
{
    return created(new ArmyAnalytic, event, width);
}

bool ArmyAnalytic::init(const std::string& event, int width)
{
    const LabeTTFColorData pieces = splitEventText(event);
    Size size;
    float lastWidth = 0;
    for (const ColorText& piece : pieces)
    {
        if (piece.text.empty()) continue;
        Label* shown = &piece == &pieces.back()
                           ? paragraph(piece.text, std::max(width - lastWidth, 20.0f), 20)
                           : label(piece.text, 20, piece.color);
        put(this, shown).anchor(0, 1).at(size.width, 0);
        lastWidth = std::floor(shown->getContentSize().width);
        size = {size.width + lastWidth, std::max(size.height, shown->getContentSize().height)};
    }
    for (Node* shown : getChildren()) shown->setPositionY(size.height);
    setContentSize(size);
    setAnchorPoint({0, 1});
    return true;
}

Node* createEventRow(const ArmyEvent& event, float width, int textWidth)
{
    Node* row = Node::create();
    ArmyAnalytic* told = ArmyAnalytic::create(event.event, textWidth);
    Label* kind = label(nameOfKind(event.type), 18, Leaf);
    const float top = std::max(told->getContentSize().height, kind->getContentSize().height);
    row->setContentSize({width, top});
    put(row, kind).anchor(0, 1).at(0, top);
    put(row, told).at(std::max(kind->getContentSize().width + 20, 100.0f), top);
    put(row, label(fullTimeText(event.eventTime))).anchor(1, 1).at(width, top);
    return row;
}

ArmyEventList* ArmyEventList::create(std::vector<ArmyEvent> events)
{
    return created(new ArmyEventList, std::move(events));
}

bool ArmyEventList::init(std::vector<ArmyEvent> events)
{
    if (!DialogFrame::init({810, 555}, text(ArmyText::EventLog), ArmyTitle, {.titleDrop = 52})) return false;
    putBox(this, {25, 30, 752, 425});
    put(this, RecordList<ArmyEvent>::create({{RowSize.width, 417}, RowSize}, {this, &ArmyEventList::fillRow}))
        .at(29, 34)
        ->setRecords(std::move(events));
    return true;
}

void ArmyEventList::fillRow(ListRow* row, const ArmyEvent& event)
{
    put(row, createEventRow(event, RowSize.width - 16, 350)).anchor(0, 0.5f).at(8, RowSize.height / 2);
}
