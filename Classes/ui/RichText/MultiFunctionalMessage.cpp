#include "ui/RichText/MultiFunctionalMessage.h"

#include "common/text/Format.h"
#include "common/text/TTFHelper.h"
#include "engine/text/Utf8.h"
#include "ui/Chat/CChatController.h"
#include "ui/Chat/CChatModel.h"
#include "ui/Mining/CMiningUI.h"
#include "ui/RichText/MFMParser.h"
#include "ui/widgets/texts/Colors.h"

namespace
{
struct CommandLink
{
    const char* command;
    Color3 color;
    int handler;
};
constexpr CommandLink CommandLinks[] = {
    {"mineHelp", Blue, 1}, {"copyLink", Red, 2}, {"alchemistLink", Green, 3}};

Sprite* createFace(int number)
{
    return number >= 1 && number <= 30 ? Sprite::create(formatText("%02d.png", number)) : nullptr;
}
}

MultiFunctionalMessage* MultiFunctionalMessage::create()
{
    return created(new MultiFunctionalMessage);
}

MultiFunctionalMessage*
MultiFunctionalMessage::create(const std::string& text, const std::string& font, float fontSize)
{
    MultiFunctionalMessage* message = create();
    message->setFont(font, fontSize);
    message->appendString(text);
    return message;
}

bool MultiFunctionalMessage::init()
{
    put(this, m_content = Node::create());
    return true;
}

void MultiFunctionalMessage::setIncDirection(INC_DIRECTION direction)
{
    m_direction = direction;
    m_content->setPositionY(direction == INC_UPWARD ? -m_pen.y : 0);
}

void MultiFunctionalMessage::setCommandHandler(int slot, IExtLabelTTFHandler* handler)
{
    if (slot >= 0 && slot < int(std::size(m_commandHandlers))) m_commandHandlers[slot] = handler;
}

void MultiFunctionalMessage::setNameToucheEnable(bool enable)
{
    m_namesEnabled = enable;
    if (m_name) m_name->setTouchEnabled(enable);
}

void MultiFunctionalMessage::drawChannel(const std::string& text, Color3 color)
{
    addLabel(text, color);
}

void MultiFunctionalMessage::drawNameAndSex(
    const std::string& name, Color3 color, int sex, int vipLevel, std::any data)
{
    if (Sprite* badge = vipLevel > 0 ? Sprite::create("chatVipIcon.png") : nullptr)
    {
        add(badge);
        m_pen.x -= 2;
    }
    const char* icon = sex == 1 ? "maleIcon.png" : sex == 2 ? "femaleIcon.png" : nullptr;
    if (icon) add(Sprite::create(icon), 3);
    m_name = addLink(name, color, m_nameHandler.get(), m_namesEnabled);
    if (!m_name) return;
    m_name->setNeedUnderline(true);
    m_name->setTouchEndedData(std::move(data));
}

void MultiFunctionalMessage::appendString(const std::string& text, Markup markup)
{
    if (text.empty()) return;
    TTFHelper::getInstance()->openFont(m_fontName, unsigned(m_fontSize));
    MFMParser parser(text, m_color, markup);
    std::vector<Run> runs;
    for (const MFM_Token& token : parser.getTokenList())
    {
        Sprite* face = token.type == MFM_TOKEN_EXPRESSION ? createFace(token.value) : nullptr;
        if (face || token.type == MFM_TOKEN_WRAP)
        {
            addText(runs);
            runs.clear();
            if (face ? isFull(0, face->getContentSize().width) : m_wrap) startLine();
            add(face);
            continue;
        }
        const CharCell *first = token.cells.data(), *end = first + token.cells.size();
        const Look look = lookOf(token);
        if (runs.empty() || runs.back().look != look)
            runs.push_back({first, end, look});
        else
            runs.back().end = end;
    }
    addText(runs);
    setIncDirection(m_direction);
    setContentSize({m_hasLines ? m_rectWidth : m_pen.x, m_lineMaxHeight + m_lineDistance - m_pen.y});
}

MultiFunctionalMessage::Look MultiFunctionalMessage::lookOf(const MFM_Token& token) const
{
    if (token.type == MFM_TOKEN_EQUIPMENT)
    {
        const Color3 color =
            CChatController::getInstance()->getChatModel()->getItemColor(token.value, m_isBaseId);
        if (color != Black) return {color, m_equipHandler.get(), token.value};   // there is such an item
    }
    if (token.type != MFM_TOKEN_COMMAND) return {token.color};
    if (token.command == "mineName") return {CMiningUI::getMineColor(token.value)};
    for (const CommandLink& link : CommandLinks)
        if (token.command == link.command)
            return {link.color, m_commandHandlers[link.handler].get(), token.value};
    return {token.color};
}

// Wraps between words, and inside one only if it is longer than a line. A word may have several looks.
void MultiFunctionalMessage::addText(std::span<const Run> runs)
{
    if (runs.empty()) return;
    const CharCell *first = runs.front().first, *end = runs.back().end;
    const CharCell* word = first;       // where the line's last one begins
    float width = 0, widthBefore = 0;   // of the line, and without that word
    bool beginsWord = true;
    for (const CharCell* cell = first; cell < end; ++cell)
    {
        if (!cell->visible) continue;
        const bool isWhole = isIdeograph(cell->code);
        if (beginsWord || isWhole)
        {
            word = cell;
            widthBefore = width;
        }
        while (cell->code != ' ' && isFull(width, cell->width))
        {
            if (m_pen.x + widthBefore == 0)
            {
                word = cell;
                widthBefore = width;
            }
            addPieces(runs, first, word);
            startLine();
            first = word;
            width -= std::exchange(widthBefore, 0);
        }
        width += cell->width;
        beginsWord = cell->code == ' ' || isWhole;
    }
    addPieces(runs, first, end);
}

void MultiFunctionalMessage::addPieces(std::span<const Run> runs, const CharCell* first, const CharCell* end)
{
    for (const Run& run : runs)
    {
        const CharCell *from = std::max(first, run.first), *to = std::min(end, run.end);
        const std::string text = from < to ? getDisplayString({from, to}) : "";
        if (text.empty()) continue;
        if (!run.look.handler)
            addLabel(text, run.look.color);
        else if (extLabelTTF* link = addLink(text, run.look.color, run.look.handler, m_linksEnabled))
            link->setTouchEndedData(run.look.number);
    }
}

void MultiFunctionalMessage::addLabel(const std::string& text, Color3 color)
{
    Label* label = Label::create(text, m_fontName, int(m_fontSize), {.outline = m_strokeSize});
    if (label) label->setColor(color);
    add(label);
}

extLabelTTF* MultiFunctionalMessage::addLink(
    const std::string& text, Color3 color, IExtLabelTTFHandler* handler, bool enabled)
{
    extLabelTTF* link = extLabelTTF::create(text, m_fontName, m_fontSize, m_strokeSize);
    if (!link) return nullptr;
    link->setColor(color);
    link->setHandler(handler);
    link->setTouchEnabled(enabled);
    add(link);
    return link;
}

void MultiFunctionalMessage::add(Node* piece, float above)
{
    if (!piece) return;
    put(m_content, piece).anchor(0, 0).at(m_pen.x, m_pen.y + above);
    m_pen.x += piece->getContentSize().width;
}

// There is no room for so much behind what has that width already. An empty line takes anything.
bool MultiFunctionalMessage::isFull(float width, float more) const
{
    float used = m_pen.x + width;
    return m_wrap && m_rectWidth > 0 && used > 0 && used + more > m_rectWidth;
}

void MultiFunctionalMessage::startLine()
{
    m_hasLines = true;
    m_pen = {0, m_pen.y - m_lineMaxHeight - m_lineDistance};
}
