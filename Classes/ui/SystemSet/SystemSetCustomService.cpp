/*
 * Sends the player's question to the server and shows the exchanges so far in a scroll view. init
 * asks for the list; the reply reaches onAnswers, which merges it into m_exchanges and has
 * showExchanges build a new LetterPile. The pile grows upwards from its foot, so it is filled from
 * the latest letter back to the oldest. A question just sent isn't added here; it shows once a
 * list from the server holds it.
 */
#include "ui/SystemSet/SystemSetCustomService.h"

#include "common/Notices.h"
#include "engine/java/Device.h"
#include "engine/widgets/ScrollView.h"
#include "game/guide/GuideResultManager.h"
#include "game/records/PlayerData.h"
#include "game/world/OwnPlayer.h"
#include "net/ErrorTexts.h"
#include "net/Requests.h"
#include "net/common/ReadNetData.h"
#include "proto/GetPlayerBaseSubQuestionProto.pb.h"
#include "ui/SystemSet/SystemSetTexts.h"
#include "ui/widgets/lists/Column.h"
#include "ui/widgets/notices/texttip.h"
#include "ui/widgets/texts/FittedLine.h"
#include "ui/widgets/texts/InputTextField.h"

namespace
{
constexpr Rect InputFrame{40, 100, 880, 130}, AnswersFrame{40, 235, 880, 220};
constexpr Rect AnswersView{50, 2, 780, 206};   // in their frame
constexpr float Indent = 20, Gap = 20;
constexpr Color3 QuestionColor{62, 125, 132}, AnswerColor{0, 128, 64};

// Letters of any height, the content of a scroll view. Only those in sight are drawn.
class LetterPile : public Node
{
public:
    void layOnTop(const std::string& kept, const std::string& author, Color3 color);
    void visit() override;
};

void LetterPile::layOnTop(const std::string& kept, const std::string& author, Color3 color)
{
    // An exchange that has no answer yet adds nothing for it, not even a gap.
    if (kept.empty()) return;
    const ServiceLetter letter(kept);
    // The body stands on the present top and the header on the body; then the height grows past
    // both. From a height of 8, a body 50 high and a header 24 high end at 82, and the next letter
    // starts at 102.
    const Node* body = put(this, paragraph(letter.body, AnswersView.width - Indent, 20))
                           .anchor(0, 0)
                           .at(Indent, getContentSize().height);
    const Node* header = put(this, label(author + letter.header, 20, color))
                             .anchor(0, 0)
                             .at(0, std::floor(body->boundingBox().top()));
    setContentSize({AnswersView.width, std::floor(header->boundingBox().top()) + Gap});
}

void LetterPile::visit()
{
    // The scroll offset is the pile's own position: at -300 the view shows the heights from 300 to
    // 506. A line that is partly in sight is still drawn.
    const float lowest = -getPosition().y, highest = lowest + AnswersView.height;
    for (Node* line : getChildren())
        line->setVisible(line->boundingBox().top() > lowest && line->boundingBox().y < highest);
    Node::visit();
}
}

// The character before the mark, usually a blank, belongs to neither.
ServiceLetter::ServiceLetter(const std::string& kept) : header(kept), body(kept)
{
    // Only the first mark divides, so later ones stay in the body: "May 1 #Take #2" gives "May 1"
    // and "Take #2".
    const std::size_t mark = kept.find('#');
    if (mark == kept.npos) return;
    if (mark > 0) header = cutText(kept, mark - 1);
    body = kept.substr(mark + 1);
}

SystemSetCustomService* SystemSetCustomService::create()
{
    return created(new SystemSetCustomService);
}

bool SystemSetCustomService::init()
{
    if (!ScreenFrame::init(text(ServiceText::Title))) return false;
    putBox(this, AnswersFrame);
    putBox(this, {AnswersFrame.x, AnswersFrame.y, AnswersFrame.width, 295});
    // Stays in place as the holder, while showExchanges replaces the view inside it.
    m_answers = put(this, Node::create()).at(AnswersFrame.x, AnswersFrame.y);
    put(this, FittedLine::create(AnswersFrame.right() - 5 - 100, {label(text(ServiceText::Heading))}))
        .anchor(0, 0.5f)
        .at(100, 490);
    addInput();
    addButton(ServiceText::Send, 280, {this, &SystemSetCustomService::send});
    addButton(Text::Cancel, 680, {this, &SystemSetCustomService::close});

    // Listens before asking, so that no answer can be missed.
    listen(UiNotice::Answers, &SystemSetCustomService::onAnswers);
    tutorial().AddUI(this, GuideWindow::CustomerService);
    tell(MessageId::Questions);
    tell(MessageId::Answers, player().playerBaseId);
    return true;
}

void SystemSetCustomService::addInput()
{
    const auto [x, y, width, height] = InputFrame;
    putBox(this, InputFrame);
    m_input = InputTextField::textFieldWithPlaceHolder(text(ServiceText::WriteHere), "Arial", 20, width - 10);
    // Measured from a label, since the height of a line depends on the font.
    const float lineHeight = label(" ", 20)->getContentSize().height;
    put(this, m_input).at(x + 5, y + height - 25 + lineHeight).color(Pale);   // hangs from its first line
    m_input->setLimitNum(200);
    m_input->setDefaultRect({x + 5, y - 5, width - 10, height});
}

void SystemSetCustomService::addButton(int caption, float x, Handler<UIGButton*> click)
{
    put(this, textButton(text(caption), std::move(click), {25})).anchor(0.5f, 0).at(x, 40);
}

void SystemSetCustomService::send()
{
    if (m_input->getContentLength() == 0) return ShowTexttip(text(ErrorText::QuestionEmpty), Red);
    // The writing must be read before the field is cleared. The field empties at once, without
    // waiting for a reply.
    tell(MessageId::AskQuestion, m_input->getWriting(), std::string(getDeviceModel()));
    m_input->clearContent();
}

// A shorter list leaves the exchanges behind its end as they are.
void SystemSetCustomService::onAnswers(const CReadNetData& packet)
{
    const auto reply = packet.parse<proto::GetPlayerBaseSubQuestion::GetPlayerBaseSubQuestions>();
    const auto& sent = reply.playerbasesubquestion();
    // With 3 exchanges kept and 2 sent, the size stays 3 and only the first two are written over.
    m_exchanges.resize(std::max<std::size_t>(m_exchanges.size(), sent.size()));
    for (int index = 0; index < sent.size(); ++index)
        m_exchanges[index] = {sent[index].questioncomment(), sent[index].questionreplay()};
    showExchanges();
}

void SystemSetCustomService::showExchanges()
{
    const std::string asker = player().nickName + ":   ";
    LetterPile* pile = Placed(created(new LetterPile)).size(AnswersView.width, 8);
    for (auto exchange = m_exchanges.rbegin(); exchange != m_exchanges.rend(); ++exchange)
    {
        // The answer goes first, as the question laid after it comes to stand above it.
        pile->layOnTop(exchange->answer, text(ServiceText::AnsweredBy), AnswerColor);
        pile->layOnTop(exchange->question, asker, QuestionColor);
    }
    m_answers->removeAllChildren();
    ScrollView* view = putScrolling(m_answers, AnswersView, pile, false);
    if (pile->getContentSize().height > AnswersView.height) view->setContentOffset({0, 0});   // the latest
}
