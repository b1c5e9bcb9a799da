/*
 * Fetches the notes of one version from the download server and shows them as a numbered list in a
 * framed window. `init` only starts the download, which writes an XML file into the config folder.
 * `onDownloadCompleted` reads that file into a `NoticeContent` and builds the frame, the list and
 * the line with the version from it. Since the content exists only then, nothing is drawn in
 * `init`.
 */
#include "ui/Shell/notes/UpdateNotes.h"

#include "common/platform/AccountCentre.h"
#include "engine/files/Files.h"
#include "game/guide/GuideResultManager.h"
#include "game/tables/CParseData.h"
#include "ui/Shell/ShellTexts.h"
#include "ui/widgets/lists/Column.h"
#include "ui/widgets/texts/Line.h"

#include <filesystem>

namespace
{
constexpr int Priority = -128;
constexpr float BoxHeight = 345, Margin = 30;
constexpr Color3 Fern{90, 195, 105};

// The version comes from the server, and must stay one piece of the path.
std::string percentEncoded(const std::string& text)
{
    constexpr char Hex[] = "0123456789ABCDEF";
    std::string encoded;
    // The bytes must be unsigned: a negative one would index `Hex` out of its range.
    for (unsigned char letter : text)
    {
        // The test for 128 keeps `isalnum` to ASCII, whatever the locale says of higher bytes.
        // "1.2/3" becomes "1.2%2F3", because a slash is 47, which is 2 * 16 + 15.
        const bool plain =
            (letter < 128 && std::isalnum(letter)) || letter == '.' || letter == '-' || letter == '_';
        encoded += plain ? std::string(1, letter) : std::string{'%', Hex[letter / 16], Hex[letter % 16]};
    }
    return encoded;
}

Node* createList(const std::vector<NoticeItem>& notes, float width)
{
    Column* list = Column::create(10);
    list->append(Node::create());   // the first note has room above it, too
    for (int number = 1; const NoticeItem& note : notes)
    {
        Column* entry = Column::create(5);
        entry->append(paragraph(formatText("%d.%s", number++, note.title), width, 20, Fern));
        entry->append(paragraph(note.text, width, 20, Cream));
        list->append(entry);
    }
    return list;
}
}

void NoticeItem::parse(const xmlNode* row)
{
    readAttributes(row, FIELDS(title, text));
}

void NoticeContent::parse(const xmlNode* root)
{
    // Only the first attribute is looked at. If it has another name, `version` stays empty, while
    // the rows are still read.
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
    return getDownloadServer() + "mobile/version1.0/updatenote/" + percentEncoded(version) + ".xml";
}

bool UpdateNotes::init(const std::string& version)
{
    tutorial().AddUI(this, GuideWindow::UpdateNotes);

    const std::string folder = Files::get().getWritablePath() + "config/";
    std::error_code unused;   // the download then fails
    std::filesystem::create_directories(folder, unused);
    // Under this name `OpenXmlFile` looks for "updatanotice.xml".
    HttpDownload* download = put(this, HttpDownload::create(folder + "updatanotice.xm"));
    // The listener is set before the request goes out, so that no result can come without one.
    download->setListener(this);
    download->sendHttpRequest(getAddress(version));
    return true;
}

void UpdateNotes::onDownloadCompleted()
{
    NoticeContent content;
    parseTable("config/updatanotice.xml", "Updatanotice", content, "GuideDataParseHandler xml file is empty");
    addFrame(
        ShellText::UpdateNotesTitle, BoxHeight, createList(content.items, BoxWidth - 2 * Margin), Margin,
        Priority);
    Node* before = label(text(ShellText::BeforeVersion), 20);
    Node* after = label(text(ShellText::AfterVersion), 20);
    // The version line stands outside the frame, 10 above its upper edge.
    put(this, Line::create({before, label("L" + content.version, 20, Fern), after}))
        .at(BoxLeft + Margin, BoxBottom + BoxHeight + 10);
}
