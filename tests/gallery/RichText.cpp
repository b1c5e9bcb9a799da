/*
 * Shows rich text messages with channels, names, colours, faces, item links and commands, and
 * tells which link was touched. One Reader makes the messages and is also the handler of their
 * links, so all touches end in its single label. The chat lines are stacked by their measured
 * heights, while the tip, the banner and the underlined link have fixed places.
 */
#include "common/text/Format.h"
#include "tests/gallery/Gallery.h"
#include "ui/RichText/MultiFunctionalMessage.h"
#include "ui/widgets/Pictures.h"
#include "ui/widgets/texts/Caption.h"

namespace
{
constexpr Color3 World{90, 195, 255}, Army{90, 210, 110}, System{255, 140, 90};

// Says which link of its page was touched.
class Reader : public Node, public IExtLabelTTFHandler
{
public:
    // Only the end of a touch is reported, but the interface wants both methods.
    void OnTouchBeganTouched(Touch*, const std::any&) override {}
    void OnTouchEnded(Touch*, const std::any& data) override
    {
        // The pointer form of any_cast gives null for another type instead of throwing, so links
        // that carry something other than an int are passed over.
        if (auto* number = std::any_cast<int>(&data)) m_told->setText(formatText("Link %d", *number));
    }

    // Makes an empty message with the settings they share; the caller has to put it on the page.
    // It reports to this reader, which therefore has to stay alive as long as the message can be
    // touched.
    MultiFunctionalMessage* message(float width, float size)
    {
        MultiFunctionalMessage* made = MultiFunctionalMessage::create();
        made->setRectWidth(width);
        made->setFont("Arial", size);
        made->setNormalFontColor(Pale);
        made->setNameHandler(this);
        made->setEquipHandler(this);
        for (int slot = 1; slot <= 3; ++slot) made->setCommandHandler(slot, this);
        return made;
    }

private:
    // Made in the constructor, so the label is there before the reader hands out its first
    // message.
    Label* m_told = put(this, Label::create("Touch a link", "Arial", 20)).at(480, 25).color(Gold);
};

struct Line
{
    const char* channel;
    Color3 color;
    const char* sender;
    int sex, vipLevel;
    const char* text;
};
// The texts mix scripts, face codes, item links and commands, and an empty sender marks a line
// without a name.
constexpr Line Lines[] = {
    {"[World]", World, "Ngọc Lan:", 2, 3, "Cần 2 người đi phụ bản /05 #copyLink[57Tham gia] nhanh nhé!"},
    {"[World]", World, "青锋:", 1, 0, "刚刚强化了 [Thanh Long Kiếm#1234]/18 有人要买吗？价格可以商量"},
    {"[Army]", Army, "Minh:", 1, 1,
     "I found a #mineName[4gold mine], #mineHelp[12come and help] me dig /01/01/01"},
    {"[Army]", Army, "Lan Anh:", 2, 0, "/02/03/04/06/07/08/09/10/11/12/13/14/15"},
    {"[System]", System, "", 0, 0,
     "The arena opens in #color[FFFF00]5 minutes#color[CCBF84]: #alchemistLink[8enter]"},
};

GalleryPage richText("rich text", [](Node* page) {
    Reader* reader = put(page, created(new Reader));
    put(page, Creat9Sprite("BoxFrame.png", 540, 400)).at(30, 160);
    float top = 545;
    for (const Line& line : Lines)
    {
        MultiFunctionalMessage* message = reader->message(510, 22);
        message->drawChannel(line.channel, line.color);
        // Looks at the first character: an empty sender, as in the system line, draws no name.
        if (*line.sender) message->drawNameAndSex(line.sender, line.color, line.sex, line.vipLevel, nullptr);
        message->appendString(line.text);
        // The height is known only once the text is in. With a height of 60 the first message goes
        // to 485, and the next one ends there.
        top -= message->getAbsHeight();
        put(page, message).at(45, top);
    }

    put(page, Creat9Sprite("BoxFrame.png", 340, 300)).at(590, 260);
    MultiFunctionalMessage* tip = put(page, reader->message(310, 18)).at(605, 525);
    tip->setLineMaxHeight(18);
    tip->setLineDistance(4);
    // This one grows downwards, so it can be placed by its top before its height is known.
    tip->setIncDirection(MultiFunctionalMessage::INC_DOWNWARD);
    // The third rule holds unfinished commands, which are to appear as plain text.
    tip->appendString("#color[FFD700]Rules#br$#color[CCBF84]1. Smash an egg with a #color[FF785A]hammer"
                      "#color[CCBF84], ten times a day.\n2. The tenth egg holds a [Feather#88].\n"
                      "3. Half a command, #color[FF, [Sword or /5 stays text.\n"
                      "4. 每天凌晨五点重置次数，超过宽度的文字会自动换行。");

    MultiFunctionalMessage* banner = put(page, reader->message(100, 24)).at(590, 200);
    // Without wrapping, the width of 100 does not break the line.
    banner->setEnableWrap(false);
    banner->setStrokeSize(2);
    banner->appendString("One line #color[78DC5A]with an outline/12");

    extLabelTTF* link = put(page, extLabelTTF::create("An underlined link", "Arial", 24)).at(590, 130);
    link->setColor(Green);
    link->setNeedUnderline(true);
    link->setHandler(reader);
    // Has to be an int for OnTouchEnded to accept it; a touch then shows "Link 7".
    link->setTouchEndedData(7);
    link->setTouchEnabled(true);
});
}
