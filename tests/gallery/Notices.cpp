/*
 * Holds three pages of buttons that bring up text tips, waits and message boxes. All use Shower,
 * which lays out the buttons, runs what each was given, and has one line to report the outcome.
 * The handlers are copied into the buttons and capture the shower as a pointer, since the page
 * functions return long before anything is pressed.
 */
#include "engine/scene/Layer.h"
#include "tests/gallery/Gallery.h"
#include "ui/widgets/buttons/Button.h"
#include "ui/widgets/notices/LoadingManager.h"
#include "ui/widgets/notices/MsgBox.h"
#include "ui/widgets/notices/texttip.h"
#include "ui/widgets/texts/TextHelpers.h"

namespace
{
// The wait and its reply must use the same id to find each other.
constexpr int Reply = 252;

// Buttons that show something, and a line that tells what came of it.
class Shower : public Node
{
public:
    static Shower* on(Node* page)
    {
        Shower* shower = put(page, created(new Shower));
        shower->m_label = put(shower, Label::create("Nothing has happened", "Arial", 20)).at(480, 30);
        return shower;
    }
    void add(const std::string& text, std::function<void()> show)
    {
        Button* button = put(this, CreateNormalButton({170, 50}, text));
        // Five buttons to a row; the sixth has count 5 and begins the second row at 100, 500.
        button->setPosition(100 + m_count % 5 * 190, 560 - m_count / 5 * 60);
        button->setClickHandler(std::move(show));
        ++m_count;
    }
    void say(const std::string& text) { m_label->setText(text); }
    // Says "Waiting" before entering, so that the result can overwrite it even if the wait were to
    // end at once.
    void wait(int id, float seconds)
    {
        say("Waiting");
        Handler<int> end{
            this, [this](int result) { say("The wait has ended with " + std::to_string(result)); }};
        LoadingManager::Instance()->Enter(end, id, seconds);
    }
    void reply() { LoadingManager::Instance()->OnMsg(Reply, 0); }

private:
    Label* m_label = nullptr;
    int m_count = 0;
};

GalleryPage tips("text tips", [](Node* page) {
    const Color3 grounds[] = {{250, 245, 230}, {20, 18, 24}, {196, 40, 30}, {60, 160, 60}};
    // Four strips of 240 fill the width of 960, so a tip can be judged on light, dark, red and
    // green ground.
    for (int i = 0; i < 4; ++i) put(page, ColorLayer::create(grounds[i], 240, 460)).at(i * 240, 60);

    Shower* shower = Shower::on(page);
    shower->add("One", [] { ShowTexttip("Not enough silver", Red); });
    shower->add("Ten", [] {
        for (int i = 1; i <= 10; ++i) ShowTexttip("Received: potion x " + std::to_string(i), Green);
    });
    shower->add("Standing", [] { ShowTexttip("Saved", White, PlainTip, {480, 320}, 0.8f, 0.8f, 0, 150); });
    shower->add("Warning", [] { ShowTexttip("Your bag is full", Red, WarningTip); });
    shower->add("Confirmation", [] {
        ShowTexttip(
            "The reward has been sent to your mailbox. Take it within seven days.", Green, ConfirmationTip);
    });
});

GalleryPage waits("waits", [](Node* page) {
    Shower* shower = Shower::on(page);
    // Nothing on this page answers 251, so the wait runs its full second.
    shower->add("In vain", [=] { shower->wait(251, 1); });
    shower->add("For a reply", [=] {
        // The reply comes after half a second, well within the ten allowed, so the wait ends by
        // the message and not by the time.
        shower->wait(Reply, 10);
        shower->scheduleOnce(&Shower::reply, 0.5f);
    });
});

GalleryPage boxes("message boxes", [](Node* page) {
    Shower* shower = Shower::on(page);
    // The sender tells the two ways of confirming apart: null means that ok was called without
    // one, which the line reports as unasked.
    Handler<Object*> ok{shower, [=](Object* sender) { shower->say(sender ? "Yes" : "Yes, unasked"); }};
    Handler<Object*> cancel{shower, [=] { shower->say("No"); }};
    shower->add("Notice", [=] { ShowMsgBox("The connection was lost.", "", MsgBox::Ok, {.ok = ok}); });
    shower->add("Question", [=] {
        ShowMsgBox(
            "Do you want to spend 50 gold and enter the dungeon once more? This is your last entry today.",
            "Dungeon", MsgBox::OkCancel, {.ok = ok, .cancel = cancel, .okText = "Enter"});
    });
    shower->add("No button", [=] { ShowMsgBox("Only to be read", "", MsgBox::NoButton); });
    shower->add("Spending", [=] {
        ComExpenseTipsBox(MsgBox::LocalTag, "Smash an egg for 20 gold?", Green, ok, cancel);
    });
    // Opens two boxes in one go to see how they stack. Both report to the same line, so the answer
    // given last is the one that remains.
    shower->add("Two", [=] {
        ShowMsgBox("The first question", "", MsgBox::OkCancel, {.ok = ok, .cancel = cancel});
        ShowMsgBox("The second one lies over it", "", MsgBox::Ok, {.ok = ok});
    });
    shower->add("On a window", [=] {
        ColorLayer* window = put(page, ColorLayer::create({70, 50, 90}, 960, 400)).at(0, 60);
        // The box is put on the window and not on the scene, and its handler is bound to the
        // window too. Confirming removes the window, and what lies on it goes as well.
        ShowMsgBoxWithTagAndScene(
            "Refining goes on until you stop it.", "", MsgBox::Ok, window, 108,
            {.ok = {window, [=] { window->removeFromParent(); }}, .okText = "Stop"});
    });
});
}
