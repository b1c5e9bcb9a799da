/*
 * Shows questions and notices in a box over a dark shade, and hands the player's answer to the
 * handlers in BoxOptions. The public functions all lead to show(), which answers OK at once for a
 * question that is switched off, or else puts up the shade and the box. init() stacks the content,
 * the check and the answers. A touch or a pad button ends in answer(), which runs the handler, and
 * then in close(), which stores the tick and removes the box.
 */
#include "ui/widgets/notices/MsgBox.h"

#include "common/Notices.h"
#include "common/Texts.h"
#include "common/nodes/NodeGeometry.h"
#include "common/nodes/Screen.h"
#include "engine/actions/Actions.h"
#include "engine/base/Log.h"
#include "engine/widgets/ScrollView.h"
#include "ui/SystemSet/SystemConsumesHelper.h"
#include "ui/widgets/Pictures.h"
#include "ui/widgets/buttons/UIMenuItem.h"
#include "ui/widgets/frames/WindowScene.h"
#include "ui/widgets/lists/Column.h"
#include "ui/widgets/texts/Caption.h"
#include "ui/widgets/touch/DoubleTapGuard.h"

#include <ranges>

namespace
{
constexpr float Widths[] = {500, 600, 540};   // by the type
constexpr float TitleHeight = 90, LowerEdge = 50;

// The constructor enters each box and the destructor takes it out, so the plain pointers here stay
// valid.
std::vector<MsgBox*> boxes;   // that are open, in the order in which they came
bool isLocalTagSwitchedOff = false;

bool isStored(int consumptionTag)
{
    return consumptionTag >= 0 && consumptionTag < SystemConsumesHelper::NUM_OF_CONSUMEPTIONTAG;
}

// The local tag is kept in memory until clearLocalTag; the others are asked from the helper, and a
// tag outside its range counts as not switched off.
bool isSwitchedOff(int consumptionTag)
{
    logLine("comsume tag %d", consumptionTag);
    if (consumptionTag == MsgBox::LocalTag) return isLocalTagSwitchedOff;
    return isStored(consumptionTag) && SystemConsumesHelper::getInstance()->get(consumptionTag);
}

Node* createText(const std::string& text, float width)
{
    if (text.empty()) return nullptr;
    Label* label = Label::create(text, "Arial", 25, {.box = {width, 0}});
    label->setColor(Pale);
    return label;
}

// The content with a scroll bar. It is asked for a touch before the box, which takes all.
Node* createScrolling(Node* content, float height, int touchPriority)
{
    constexpr float BarWidth = 20;
    Node* frame = Node::create();
    const float width = content->getContentSize().width;
    frame->setContentSize({width + BarWidth, height});
    putScrolling(frame, {0, 0, width, height}, content)->setTouchPriority(touchPriority - 1);
    return frame;
}

void show(const MsgBox::Question& question, Node* parent = nullptr, int tag = Node::NoTag)
{
    const BoxOptions& options = question.options;
    if (options.consumptionTag != BoxOptions::AlwaysAsks && isSwitchedOff(options.consumptionTag))
    {
        logLine("msgBox no display tag %d", options.consumptionTag);
        // The handler runs before ShowMsgBox returns, so a caller must have all it needs ready
        // before the call.
        return options.ok(nullptr);
    }
    Node* place = parent ? parent : windowScene();
    // Without a place no box comes up, and neither handler is called.
    if (!place) return;
    if (!question.content) logLine("[Msg][%s][%s] ", question.title.c_str(), question.text.c_str());

    // The shade of a box on a window lies on that window, too: in the scene it would cover both.
    const Rect screen = getWholeScreen();
    // The shade is put first: the box needs it in its constructor and lies above it when both have
    // the same z.
    ColorLayer* shade = put(place, ColorLayer::create({Black, 128}, screen.width, screen.height))
                            .at(place->toNodeSpace(Point{screen.x, screen.y}))
                            .z(parent ? options.zOrder : 0)
                            .tag(SceneTag::MessageBoxShade);
    MsgBox* box = put(place, created(new MsgBox(shade), question))
                      .at(480, 320 + options.offsetY)
                      .z(options.zOrder)
                      .tag(tag);
    box->takeTouches(options.touchPriority);
    box->setKeyEnabled(true);
    put(box, DoubleTapGuard::createForOpening());
}
}

void ShowMsgBox(
    const std::string& content, const std::string& title, MsgBox::EMSG_BOX_TYPE type,
    const BoxOptions& options)
{
    show({content, nullptr, title, type, options});
}

void ShowMsgBox(
    Node* content, const std::string& title, MsgBox::EMSG_BOX_TYPE type, const BoxOptions& options)
{
    show({"", content, title, type, options});
}

void showNotice(const std::string& content)
{
    ShowMsgBox(content, text(Text::Notice), MsgBox::Ok);
}

void ShowMsgBoxWithTagAndScene(
    const std::string& content, const std::string& title, MsgBox::EMSG_BOX_TYPE type, Node* parent, int tag,
    const BoxOptions& options)
{
    show({content, nullptr, title, type, options}, parent, tag);
}

void ShowDepositGold(const char* content)
{
    // No box is made here; the text goes out with a notice. Null stands for the usual text.
    notify(UiNotice::DepositPrompt, 0, content ? content : text(Text::NotEnoughGoldBuy));
}

void MsgBox::clearLocalTag()
{
    isLocalTagSwitchedOff = false;
}

MsgBox::MsgBox(Node* shade) : m_shade(shade)
{
    boxes.push_back(this);
    notify(UiNotice::MessageBox, 1);
}

// The box may also go with the window on which it stands.
MsgBox::~MsgBox()
{
    std::erase(boxes, this);
    // The shade is a sibling of the box, not its child, so it would stay on the screen if it were
    // not removed here.
    if (m_shade) m_shade->removeFromParent();
    notify(UiNotice::MessageBox, 0);
}

bool MsgBox::init(const Question& question)
{
    m_consumptionTag = question.options.consumptionTag;
    // Both this table and the answers below are indexed by the type and must keep the order of its
    // enum.
    const float width = Widths[question.type];
    Node* content = question.content ? question.content : createText(question.text, width - 40);

    struct Part
    {
        Node* node;
        float gap;   // above it
    };
    std::vector<Part> parts;
    // Content that already stands in another node is left out of the box.
    if (content && !content->getParent()) parts.push_back({content, 50});
    if (question.options.consumptionTag != BoxOptions::AlwaysAsks) parts.push_back({createCheck(), 10});
    if (question.type != NoButton) parts.push_back({createAnswers(question), 20});

    float height = TitleHeight + LowerEdge;
    // With a text 100 high, a check of 38 and answers of 60, this gives 140 + 150 + 48 + 80 = 418.
    for (const Part& part : parts) height += part.gap + part.node->getContentSize().height;
    // Only the first part gives way, so the title and the buttons stay in sight: on a screen of
    // 640, a box of 800 with a content of 500 scrolls it in 340.
    if (const float excess = height - getScreenHeight(); excess > 0)
    {
        Node*& highest = parts.front().node;
        highest = createScrolling(
            highest, highest->getContentSize().height - excess, question.options.touchPriority);
        height -= excess;
    }
    // show() gives the position of the box's anchor point, not of its corner.
    setIgnoreAnchorForPosition(false);
    setContentSize({width, height});

    put(this, gen9Sprite("commonSmallBG.png", {0, 0, 466, 371}, {20, 90, 368, 265}, {width, height}))
        .center();
    caption(this, question.title.empty() ? text(Text::Notice) : question.title, 25)
        .at(width / 2, height - TitleHeight / 2);
    // It goes down from the title by the same gaps and heights that made up the height, and so
    // ends at LowerEdge: in the box of 418, from 328 by 150, 48 and 80 to 50.
    float y = height - TitleHeight;
    for (const Part& part : parts)
    {
        put(this, part.node).anchor(0.5f, 1).at(width / 2, y -= part.gap);
        y -= part.node->getContentSize().height;
    }
    const BoxOptions& options = question.options;
    // By the type: the close button answers as OK where that is the only button, or else as Cancel.
    const Handler<Object*> answers[] = {options.ok, options.cancel, {}};
    // Must be added after the answers: touchBegan and onPSPButtonClick take the last button for
    // the close button.
    addButton(this, "CloseButtonNormal.png", "CloseButtonDown.png", answers[question.type])
        .anchor(1, 1)
        .at(width - 2, height - 11);
    return true;
}

// Sets m_check and m_tick together. Both stay null in a box that always asks, which is how the
// other methods know that there is nothing to tick or to store.
Node* MsgBox::createCheck()
{
    constexpr Size Box{38, 38};
    Node* row = Node::create();
    m_check = putPicture(row, "PublicResource/CheckBox/CheckBoxOnUncheck.png", Box);
    m_tick = putPicture(row, "PublicResource/CheckBox/CheckTick.png", Box).visible(false);
    const Rect box = getBoundingRect(m_check), tick = getBoundingRect(m_tick);
    Label* label = put(row, Label::create(text(Text::NoLongerPrompt), "Arial", 20));
    label->setColor(Pale);
    label->setAnchorPoint({0, 0});
    label->setPosition(box.width, 10);
    const auto [width, height] = label->getContentSize();
    row->setContentSize(
        {std::max(box.width, tick.width) + width, std::max({box.height, tick.height, height})});
    return row;
}

Node* MsgBox::createAnswers(const Question& question)
{
    Node* row = Node::create();
    const BoxOptions& options = question.options;
    auto add = [&](const std::optional<std::string>& label, int usualLabel, const Handler<Object*>& click) {
        UIMenuItem* button = addButton(row, "ButtonNormal.png", "ButtonSelect.png", click);
        caption(button, label.value_or(text(usualLabel)), 25);
        return button;
    };
    // OK must be the first button, since answer() and the pad go by the order in m_buttons.
    UIMenuItem* ok = add(options.okText, Text::Ok, options.ok);
    const float width = Widths[question.type], height = ok->getContentSize().height;
    row->setContentSize({width, height});
    ok->setPosition(row->getContentSize().middle());
    if (question.type == OkCancel)
    {
        // In a box 600 wide the two stand at 150 and 450. A switch changes only these places, not
        // the order in m_buttons, so the pad's numbers keep their meaning.
        UIMenuItem* cancel = add(options.cancelText, Text::Cancel, options.cancel);
        (options.switchButtons ? cancel : ok)->setPosition(width / 4, height / 2);
        (options.switchButtons ? ok : cancel)->setPosition(width * 3 / 4, height / 2);
    }
    return row;
}

Placed<UIMenuItem> MsgBox::addButton(
    Node* to, const std::string& picture, const std::string& pressed, const Handler<Object*>& click)
{
    UIMenuItem* button = UIMenuItem::create(Sprite::create(picture), Sprite::create(pressed), click);
    const Size up = button->getContentSize(), down = pictureSize(pressed);
    // The size covers both pictures: 100 x 40 and 90 x 46 give 100 x 46.
    button->setContentSize({std::max(up.width, down.width), std::max(up.height, down.height)});
    m_buttons.push_back(button);
    return put(to, button);
}

UIMenuItem* MsgBox::getButtonAt(const Touch* touch) const
{
    auto hit = std::ranges::find_if(m_buttons, [=](UIMenuItem* button) { return touch->isOn(button); });
    return hit == m_buttons.end() ? nullptr : *hit;
}

void MsgBox::press(UIMenuItem* pressed)
{
    for (UIMenuItem* button : m_buttons) button->setSelected(button == pressed);
}

bool MsgBox::touchBegan(Touch* touch)
{
    UIMenuItem* button = getButtonAt(touch);
    if (button && button != m_buttons.back())
        press(button);
    else if (m_check && touch->isOn(m_check))
        m_tick->setVisible(!m_tick->isVisible());
    // Every touch is taken, also one beside the box, so nothing behind it gets one that has come
    // this far.
    return true;
}

void MsgBox::touchMoved(Touch* touch)
{
    press(getButtonAt(touch));
}

void MsgBox::touchEnded(Touch* touch)
{
    press(nullptr);
    // What counts is where the finger is lifted: it may slide from one button to another, or off
    // all of them to answer nothing.
    if (UIMenuItem* button = getButtonAt(touch)) answer(button);
}

// Of several boxes the one in front answers, as to a touch. It does so in the next frame, when the others
// have heard the button, too.
void MsgBox::onPSPButtonClick(int index)
{
    // -1 is the first button and -2 the second. The close button, the last, has no number. An
    // index from 0 up would wrap around here, so it needs its own test.
    const std::size_t place = -1 - index;
    if (index >= 0 || place + 1 >= m_buttons.size()) return;
    if (DoubleTapGuard::liesOn(this) || DoubleTapGuard::liesOn(windowScene())) return;
    // The lowest touch priority is in front. The list is searched from the newest box, and the
    // first of equals is taken, so among these the newest one answers.
    auto front = std::ranges::min_element(boxes | std::views::reverse, {}, &MsgBox::getTouchPriority);
    if (*front == this) runAction(act::call(this, [=, this] { answer(m_buttons[place]); }));
}

void MsgBox::answer(UIMenuItem* button)
{
    // Three buttons are OK, Cancel and close, so all but the first mean no. With two, the close
    // button answers as OK and the tick counts.
    const bool isNo = m_buttons.size() == 3 && button != m_buttons.front();
    if (m_tick && isNo) m_tick->setVisible(false);   // it would stand for a yes from then on
    // The handler runs while the box still stands, and the tick is stored after it, in close().
    button->activate();
    close();
    if (Node* scene = windowScene()) put(scene, DoubleTapGuard::create());   // for what lay under the button
}

void MsgBox::close()
{
    // A second call does nothing, so the tick is stored and the box removed once.
    if (std::exchange(m_closed, true)) return;
    // Comes before the removal, which may destroy the box.
    keepCheck();
    removeFromParent();
}

void MsgBox::keepCheck()
{
    if (!m_tick) return;
    const bool isTicked = m_tick->isVisible();
    if (m_consumptionTag == LocalTag && isTicked) isLocalTagSwitchedOff = true;
    if (!isStored(m_consumptionTag)) return;
    // An unticked box is stored as well, but only a ticked one is sent on.
    SystemConsumesHelper::getInstance()->set(m_consumptionTag, isTicked);
    if (isTicked) SystemConsumesHelper::getInstance()->sendToNetConfig();
}
