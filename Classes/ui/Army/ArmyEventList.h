#pragma once

#include "ui/Army/ArmyData.h"
#include "ui/widgets/frames/DialogFrame.h"
#include "ui/widgets/texts/ColorLabel.h"

class ListRow;

// The pieces of an event's text, in which "[Ann#1]" is a name with the digit of its colour. The last one is
// the plain text after all names, and may be empty.
LabeTTFColorData splitEventText(std::string_view event);

// An event's text, which hangs from its place. Only what follows the last name is wrapped. It is as large as
// its last piece.
class ArmyAnalytic : public Node
{
public:
    static ArmyAnalytic* create(const std::string& event, int width);
    bool init(const std::string& event, int width);
};

// An event with its kind and its time, which hang from the place. Gives the lower end of its text.
float putEvent(Node* parent, const ArmyEvent& event, Point place, int textWidth);

// All that has happened in the army.
class ArmyEventList : public DialogFrame
{
public:
    static ArmyEventList* create(std::vector<ArmyEvent> events);
    bool init(std::vector<ArmyEvent> events);

private:
    void fillRow(ListRow* row, const ArmyEvent& event);
};
