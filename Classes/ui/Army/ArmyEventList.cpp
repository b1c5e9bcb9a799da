/*
 * Shows the army's events, each with its kind, its time and a text in which names are coloured.
 * splitEventText cuts the text into coloured pieces, ArmyAnalytic sets them side by side, and
 * putEvent adds kind and time around them. The dialog's rows use putEvent, and other windows can
 * stack events with it by passing the returned lower end on as the next place.
 */
#include "ui/Army/ArmyEventList.h"

#include "common/Texts.h"
#include "ui/Army/ArmyTexts.h"
#include "ui/Army/ArmyWidgets.h"
#include "ui/widgets/Pictures.h"
#include "ui/widgets/lists/RecordList.h"
#include "ui/widgets/texts/Fitted.h"

namespace
{
constexpr Color3 Leaf{78, 153, 67};
constexpr Size RowSize{752, 50};
constexpr float Margin = 30;   // beside the text and the time
constexpr float NamesShare = 0.6f;

Color3 colorOfName(char digit)
{
    return digit == '2' ? Grey : digit == '3' ? Amber : Leaf;
}

const std::string& nameOfKind(int type)
{
    constexpr int names[] = {ArmyText::EventUpgrade, ArmyText::EventMembers, ArmyText::EventDonation};
    // Types 1 to 3 pick a name from the table; any other gets the general word for events.
    return text(type >= 1 && type <= std::ssize(names) ? names[type - 1] : ArmyText::Events);
}
}

LabeTTFColorData splitEventText(std::string_view event)
{
    LabeTTFColorData pieces;
    while (true)
    {
        // The closing bracket is sought only after a '#', so a ']' in the name before it does no
        // harm. If a sign is missing, npos runs through the searches and the loop ends.
        const std::size_t open = event.find('['), end = event.find(']', event.find('#', open));
        if (end == event.npos) break;
        const std::size_t mark = event.rfind('#', end);   // a name may have some, too
        if (open > 0) pieces.push_back({std::string(event.substr(0, open)), Pale});
        // "[Ann#1] joined" gives "[Ann]" in the colour of '1', and " joined" is left for the next
        // round. "[A#b#2]" gives "[A#b]" in grey, because the last '#' before the bracket counts.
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
    float right = 0, lastWidth = 0;
    for (const ColorText& piece : pieces)
    {
        // An empty last piece is skipped, so the node keeps the size of the piece before it.
        if (piece.text.empty()) continue;
        const bool isLast = &piece == &pieces.back();
        Label* shown = isLast ? paragraph(piece.text, std::max(width - lastWidth, 20.0f), 20)
                              : label(piece.text, 20, piece.color);
        // A name gets at most 0.6 of the width: 210 of 350.
        if (!isLast && piece.text.starts_with('[')) fitted(shown, width * NamesShare);
        put(this, shown).anchor(0, 1).at(right, 0);
        // Rounded down, so that the next piece starts at a whole number.
        lastWidth = std::floor(shown->getContentSize().width);
        right += lastWidth;
        setContentSize(shown->getContentSize());
    }
    // The height is known only after the last piece, so all pieces are raised now to hang from the
    // node's top.
    for (Node* shown : getChildren()) shown->setPositionY(getContentSize().height);
    setAnchorPoint({0, 1});
    return true;
}

float putEvent(Node* parent, const ArmyEvent& event, Point place, int textWidth)
{
    // The kind is placed first, because its right edge decides where the event's text starts.
    const Rect kind =
        put(parent, label(nameOfKind(event.type), 18, Leaf)).anchor(0, 1).at(place)->boundingBox();
    put(parent, label(fullTimeText(event.eventTime)))
        .anchor(1, 1)
        .at(parent->getContentSize().width - Margin, place.y);
    const Node* told =
        put(parent, ArmyAnalytic::create(event.event, textWidth)).at(kind.right() + Margin, place.y);
    return place.y - told->getContentSize().height;
}

ArmyEventList* ArmyEventList::create(std::vector<ArmyEvent> events)
{
    return created(new ArmyEventList, std::move(events));
}

bool ArmyEventList::init(std::vector<ArmyEvent> events)
{
    if (!DialogFrame::init({810, 555}, text(ArmyText::EventLog), ArmyTitle, {.titleDrop = 52})) return false;
    putBox(this, {25, 30, 752, 425});
    put(this, RecordList<ArmyEvent>::create({{744, 423}, RowSize}, {this, &ArmyEventList::fillRow}))
        .at(29, 31)
        ->setRecords(std::move(events));
    return true;
}

void ArmyEventList::fillRow(ListRow* row, const ArmyEvent& event)
{
    putEvent(row, event, {0, RowSize.height}, 350);
}
