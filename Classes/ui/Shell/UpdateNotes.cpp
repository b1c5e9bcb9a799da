/*
 * Fetches the notes on one version of the game and shows them in a box. init() only prepares the
 * folder and sends the request; the frame, the heading and the list are built in
 * onDownloadCompleted(), once the answer has come and been parsed into a NoticeContent.
 */
#include "ui/Shell/UpdateNotes.h"

#include "common/AccountCentre.h"
#include "engine/files/Files.h"
#include "engine/text/Label.h"
#include "game/guide/GuideResultManager.h"
#include "game/tables/CParseData.h"
#include "ui/Shell/ShellTexts.h"

#include <cmath>
#include <filesystem>

namespace
{
constexpr int Priority = -10001, ButtonPriority = Priority - 1;
constexpr float BoxHeight = 345, Margin = 30;
constexpr Color3 Sand{204, 191, 132}, Leaf{90, 195, 105}, Cream{255, 239, 165};

// The version comes from the server, and must stay one piece of the path.
std::string percentEncoded(const std::string& text)
{
    // Letters, digits, dots, hyphens and underscores stay; each other byte becomes a percent sign
    // and two hex digits. A slash is 47, that is 2 * 16 + 15, so "2/1" gives "2%2F1". The bytes
    // must be unsigned: a negative one would index outside Hex and is not allowed in isalnum.
    constexpr char Hex[] = "0123456789ABCDEF";
    std::string encoded;
    for (unsigned char letter : text)
    {
        const bool plain =
            (letter < 128 && std::isalnum(letter)) || letter == '.' || letter == '-' || letter == '_';
        encoded += plain ? std::string(1, letter) : std::string{'%', Hex[letter / 16], Hex[letter % 16]};
    }
    return encoded;
}
}

void NoticeItem::parse(const xmlNode* row)
{
    readAttributes(row, FIELDS(title, text));
}

void NoticeContent::parse(const xmlNode* root)
{
    // Only the first attribute of the root is looked at. If it is something else, or there is
    // none, version keeps the value it had, and the rows are read all the same.
    const xmlAttr* first = root->properties;
    if (first && xmlStrEqual(first->name, BAD_CAST "version")) readAttributes(root, FIELDS(version));
    parseRows(root, "data", items);
}

UpdateNotes* UpdateNotes::create(const std::string& version)
{
    return created(new UpdateNotes, version);
}

std::string UpdateNotes::getAddress(const std::string& version)
{
    // No slash is put after the server's name, so getDownloadServer() has to end in one.
    return getDownloadServer() + "mobile/version1.0/updatenote/" + percentEncoded(version) + ".xml";
}

bool UpdateNotes::init(const std::string& version)
{
    tutorial().AddUI(this, GuideWindow::UpdateNotes);
    takeTouches(Priority, false);

    const std::string folder = Files::get().getWritablePath() + "config/";
    std::error_code unused;   // the download then fails
    // An existing folder is no error here, and with the error code given a failure of the file
    // system doesn't throw.
    std::filesystem::create_directories(folder, unused);
    HttpDownload* download = put(this, HttpDownload::create(folder + "updatanotice.xm"));
    // The listener is set before the request goes out, so that the answer finds it.
    download->setListener(this);
    download->sendHttpRequest(getAddress(version));
    return true;
}

void UpdateNotes::onDownloadCompleted()
{
    NoticeContent content;
    parseTable("config/updatanotice.xml", "Updatanotice", content, "GuideDataParseHandler xml file is empty");
    addFrame(ShellText::UpdateNotesTitle, BoxHeight, ButtonPriority);
    // The version in the heading is the one in the file, not the one that init() was asked for.
    addHeading(content.version);
    addNotes(content.items);
}

void UpdateNotes::addHeading(const std::string& version)
{
    const std::pair<std::string, Color3> pieces[] = {
        {text(ShellText::BeforeVersion), Sand}, {"L" + version, Leaf}, {text(ShellText::AfterVersion), Sand}};
    // The three pieces are separate labels because each has its own colour. Each starts where the
    // one before it ends: with widths of 80 and 40 they stand at 30, 110 and 150 from the box's
    // left edge. A label that can't be made takes no room.
    Point place{BoxLeft + Margin, BoxBottom + BoxHeight + 10};
    for (const auto& [piece, color] : pieces)
        if (const Label* label =
                put(this, Label::create(piece, "Arial", 20)).anchor(0, 0).at(place).color(color))
            place.x += label->getContentSize().width;
}

// From the last one upwards.
void UpdateNotes::addNotes(const std::vector<NoticeItem>& notes)
{
    Node* list = Node::create();
    float y = 0;
    // Puts a line with its lower edge at y and moves y above it, cut to a whole number. From 0, a
    // text 46.5 high with a gap of 5 leaves y at 51, where its title then stands.
    auto addLine = [&](const std::string& line, Color3 color, float gapAbove) {
        const LabelStyle style{.box = {BoxWidth - 2 * Margin, 0}, .align = Align::Left};
        if (const Label* label =
                put(list, Label::create(line, "Arial", 20, style)).anchor(0, 0).at(0, y).color(color))
            y = std::trunc(y + label->getContentSize().height) + gapAbove;
    };
    for (int number = int(notes.size()); number > 0; --number)
    {
        // The list grows upwards, so a note's text goes in before its title to end up below it.
        // Numbers count from 1, the vector from 0.
        addLine(notes[number - 1].text, Cream, 5);
        addLine(formatText("%d.%s", number, notes[number - 1].title), Leaf, 10);
    }
    // By now y is the height of the whole list, with the gap above the first title; without notes
    // it is 0.
    addScrollView(list, y, Margin, BoxHeight);
}
