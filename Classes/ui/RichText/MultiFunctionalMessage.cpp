/*
 * Lays a message out as a chain of nodes under m_content, with m_pen marking where the next piece
 * goes. appendString() has its text parsed into tokens; addToken() picks the colour and the
 * handler of each, addText() cuts it into pieces that fit the line, and add() places a piece and
 * moves the pen on. The pen is kept between calls, so a channel, a name and several texts follow
 * each other on the same line. Fonts, colours and widths are read while pieces are made, so they
 * must be set before the content.
 */
#include "ui/RichText/MultiFunctionalMessage.h"

#include "common/text/Format.h"
#include "common/text/TTFHelper.h"
#include "ui/Chat/CChatController.h"
#include "ui/Chat/CChatModel.h"
#include "ui/Mining/CMiningUI.h"
#include "ui/RichText/MFMParser.h"
#include "ui/widgets/texts/Colors.h"

namespace
{
// `handler` is the index into m_commandHandlers, the same slot that setCommandHandler() takes.
struct CommandLink
{
    const char* command;
    Color3 color;
    int handler;
};
constexpr CommandLink CommandLinks[] = {
    {"mineHelp", Blue, 1}, {"copyLink", Red, 2}, {"alchemistLink", Green, 3}};

// Number 7 gives "07.png". A number outside 1 to 30 gives null, and addToken() then writes the
// token as text instead.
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

// The pen's y is 0 on the first line and negative below it. After two breaks with height 32 and
// distance 10 it is -84, so growing upward lifts the content by 84 and the last line stands at 0.
void MultiFunctionalMessage::setIncDirection(INC_DIRECTION direction)
{
    m_direction = direction;
    m_content->setPositionY(direction == INC_UPWARD ? -m_pen.y : 0);
}

// Other slots than 0 to 3 are ignored. No entry of CommandLinks uses slot 0.
void MultiFunctionalMessage::setCommandHandler(int slot, IExtLabelTTFHandler* handler)
{
    if (slot >= 0 && slot < int(std::size(m_commandHandlers))) m_commandHandlers[slot] = handler;
}

// The flag is kept for names drawn later. Of those already drawn only the last one changes, as
// m_name holds no more.
void MultiFunctionalMessage::setNameToucheEnable(bool enable)
{
    m_namesEnabled = enable;
    if (m_name) m_name->setTouchEnabled(enable);
}

void MultiFunctionalMessage::drawChannel(const std::string& text, Color3 color)
{
    addLabel(text, color);
}

// Nothing here wraps, and the content size is not updated: only appendString() does that. The text
// appended next goes on behind the name.
void MultiFunctionalMessage::drawNameAndSex(
    const std::string& name, Color3 color, int sex, int vipLevel, std::any data)
{
    if (Sprite* badge = vipLevel > 0 ? Sprite::create("chatVipIcon.png") : nullptr)
    {
        add(badge);
        // Draws the next piece 2 units closer to the badge.
        m_pen.x -= 2;
    }
    const char* icon = sex == 1 ? "maleIcon.png" : sex == 2 ? "femaleIcon.png" : nullptr;
    if (icon) add(Sprite::create(icon), 3);
    m_name = addLink(name, color, m_nameHandler.get(), m_namesEnabled);
    if (!m_name) return;
    m_name->setNeedUnderline(true);
    m_name->setTouchEndedData(std::move(data));
}

// An empty text returns at once and leaves size and position as they were.
void MultiFunctionalMessage::appendString(const std::string& text, Markup markup)
{
    if (text.empty()) return;
    TTFHelper::getInstance()->openFont(m_fontName, unsigned(m_fontSize));
    MFMParser parser(text, m_color, markup);
    for (const MFM_Token& token : parser.getTokenList()) addToken(token);
    // The pen may have gone down, so content that grows upward has to be lifted again.
    setIncDirection(m_direction);
    // Once a line was broken, the width is the full m_rectWidth, even if the lines are shorter.
    // The height counts a gap under the last line too: with the pen at -84 it is 32 + 10 + 84 =
    // 126, three lines of 42.
    setContentSize({m_hasLines ? m_rectWidth : m_pen.x, m_lineMaxHeight + m_lineDistance - m_pen.y});
}

// Whatever does not return from the switch is written as text. A null handler makes it a plain
// label, so a link whose handler is not set still shows in its link colour.
void MultiFunctionalMessage::addToken(const MFM_Token& token)
{
    Color3 color = token.color;
    IExtLabelTTFHandler* handler = nullptr;
    switch (token.type)
    {
    case MFM_TOKEN_WRAP:
        if (m_wrap) startLine();
        return;
    case MFM_TOKEN_EXPRESSION:
        if (Sprite* face = createFace(token.value))
        {
            // The pending width is 0, because addText() has placed all its pieces before it
            // returns.
            if (isFull(0, face->getContentSize().width)) startLine();
            return add(face);
        }
        break;
    case MFM_TOKEN_EQUIPMENT:
        color = CChatController::getInstance()->getChatModel()->getItemColor(token.value, m_isBaseId);
        if (color == Black)   // there is no such item
            color = token.color;
        else
            handler = m_equipHandler.get();
        break;
    case MFM_TOKEN_COMMAND:
        // "mineName" is not in CommandLinks, so it gets its colour here and stays without a
        // handler.
        if (token.command == "mineName") color = CMiningUI::getMineColor(token.value);
        for (const CommandLink& link : CommandLinks)
            if (token.command == link.command)
            {
                color = link.color;
                handler = m_commandHandlers[link.handler].get();
            }
        break;
    case MFM_TOKEN_STRING:
        break;
    }
    addText(token, color, handler);
}

// Wraps between characters, not words.
void MultiFunctionalMessage::addText(const MFM_Token& token, Color3 color, IExtLabelTTFHandler* handler)
{
    std::string piece;
    float width = 0;
    // Places what was collected. add() moves the pen by the node's own width, so the collected
    // width must start from 0 again or it would count twice. A link broken over two lines becomes
    // two nodes, both with the token's value, so either part reports the same data.
    auto finish = [&] {
        if (piece.empty()) return;
        if (!handler)
            addLabel(piece, color);
        else if (extLabelTTF* link = addLink(piece, color, handler, m_linksEnabled))
            link->setTouchEndedData(token.value);
        piece.clear();
        width = 0;
    };
    for (const CharCell& cell : token.cells)
    {
        if (!cell.visible) continue;
        // The check comes before the cell is added. With a width of 255, the pen at 240 and cells
        // of 10, the first cell ends at 250 and fits; the second would end at 260 and opens a new
        // line. finish() has to run before startLine(), or the old piece would land on the new
        // line.
        if (isFull(width, cell.width))
        {
            finish();
            startLine();
        }
        piece += cell.bytes;
        width += cell.width;
    }
    finish();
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

// Null is skipped, so callers may pass on what they failed to create. `above` lifts this piece
// only, not the pen.
void MultiFunctionalMessage::add(Node* piece, float above)
{
    if (!piece) return;
    put(m_content, piece).anchor(0, 0).at(m_pen.x, m_pen.y + above);
    m_pen.x += piece->getContentSize().width;
}

// Whether `more` has no room behind what the line holds and another `width`. An empty line takes anything.
bool MultiFunctionalMessage::isFull(float width, float more) const
{
    // Without the test for used > 0, a piece wider than the whole line would leave an empty line
    // before it. A width of 0 or less turns off this wrapping, but not the breaks written in the
    // text.
    float used = m_pen.x + width;
    return m_wrap && m_rectWidth > 0 && used > 0 && used + more > m_rectWidth;
}

// Each line is equally high whatever stands on it: the pen goes from 0 to -42 and -84 with the
// default values.
void MultiFunctionalMessage::startLine()
{
    m_hasLines = true;
    m_pen = {0, m_pen.y - m_lineMaxHeight - m_lineDistance};
}
