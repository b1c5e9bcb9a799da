#pragma once

#include "common/nodes/Screen.h"
#include "engine/scene/CoverLayer.h"
#include "ui/widgets/Pictures.h"
#include "ui/widgets/buttons/TextButton.h"

// Where a close button stands: this anchor of it, so far left of and below the window's upper right corner.
struct CloseCorner
{
    float left = 1, down = 11;
    Point anchor = {1, 1};
};
inline constexpr CloseCorner PanelCorner{81, 91, {0, 0}};   // in the windows of events

// The base of a window. Nothing that it covers takes a touch, and its own widgets get theirs before it does,
// so neither it nor they need a priority. Build the view in `init`:
//
//     bool ParcelPanel::init()
//     {
//         if (!GameWindow::init({430, 300}, Beside::Closes)) return false;
//         putBox(this, {0, 0, 430, 300}, "parcel/frame.png");
//         put(this, textButton(text(ParcelText::Open), {this, &ParcelPanel::onOpen})).at(140, 20);
//         return true;
//     }
//     openInScene(ParcelPanel::create(), SceneTag::FeaturePanel);
//
// A page of a window is a plain node: as a window it would cover the tabs. Most windows begin as a
// DialogFrame or a ScreenFrame.
class GameWindow : public CoverLayer
{
public:
    enum class Beside   // what becomes of a touch beside the window
    {
        Blocked,
        Passes,   // to what lies there
        Closes,   // the window, if it ends there too; nobody else gets it
    };

    ~GameWindow() override;
    bool init(Size size, Beside beside = Beside::Blocked);

    virtual void close() { removeFromParent(); }   // what its close button does

    // Lays another window over this one, in the middle of the screen. It goes when this one goes.
    template <class Popup>
    Popup* open(Popup* popup)
    {
        const Point middle = toNodeSpace(getScreenMiddle());
        return put(this, popup).center().at(middle).z(PopupZ);
    }

    void onExit() override;
    bool covers(const Touch* touch) const override { return m_beside != Beside::Passes || touch->isOn(this); }
    bool touchBegan(Touch* touch) override;
    void touchEnded(Touch* touch) override;

protected:
    Placed<UIGButton> addCloseButton(
        const CloseCorner& corner = {}, const std::string& normal = "CloseButtonNormal.png",
        const std::string& pressed = "CloseButtonDown.png");
    void announceEnd() { m_announcesEnd = true; }   // it will post ShellNotice::PanelClosed

private:
    static constexpr int PopupZ = 1000;

    using Layer::init;

    Beside m_beside = Beside::Blocked;
    bool m_beganBeside = false, m_announcesEnd = false;
};

// Adds a window to the middle of the scene. False when another one has its tag there; then it is dropped.
bool openInScene(Node* window, int tag = Node::NoTag, int zOrder = 0);
