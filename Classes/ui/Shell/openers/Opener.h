#pragma once

#include "engine/scene/Node.h"
#include "game/guide/Features.h"
#include "ui/widgets/Layers.h"

// How a window comes onto the scene.

enum class Place
{
    AsMade,
    Corner,    // where it is, but anchored at its lower left corner
    Origin,    // so anchored, in the screen's lower left corner
    Centred,   // so anchored, in the middle of the screen
};

struct Placement
{
    Place place = Place::Origin;
    int tag = SceneTag::FeaturePanel;
    int z = 0;
};

// What keeps a window from opening, beside its feature's lock. The tests come in this order.
enum Obstacle
{
    Never = 0,
    InRoom = 1,        // with a message box
    InFight = 2,       // silently: the answer that opens it has come too late
    BehindPanel = 4,   // silently, while the scene has a feature panel
    BehindTwin = 8,    // the same for a window with its own tag
};

struct Opener
{
    static constexpr int NoFeature = 0;

    int feature = NoFeature;
    int obstacles = BehindPanel;
    Placement placement = {};

    bool isAllowed() const;   // a locked feature and a room tell the player why not
};

bool isWindowOpen(int tag);
void closeFeaturePanel();   // for a window that can't wait
bool refuseInRoom();        // true when the player waits in a room, and is told so
Node* placeWindow(Node* window, const Placement& where);   // and adds it to the scene; passes over null

//     open({Feature::Skills}, [] { return SkillPanel::create(); });
//
// `make` either answers the window, which is then placed, or answers nothing and shows one by itself.
template <class Make>
Node* open(const Opener& opener, Make make)
{
    if (!opener.isAllowed()) return nullptr;
    if constexpr (std::is_void_v<decltype(make())>)
    {
        make();
        return nullptr;
    }
    else
        return placeWindow(make(), opener.placement);
}
