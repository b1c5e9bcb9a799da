#pragma once

// What windows that don't know each other agree on: where each stands in the world's scene, and who is asked
// first for a touch.

// Tags of the scene's children. A window is not opened while another one has its tag.
namespace SceneTag
{
enum : int
{
    MessageBoxShade = 9,
    MenuStrip = 10,
    FeaturePanel = 100,   // most windows: one is open at a time
    EnergyPurchase = 112,
    ArenaRoom = 114,
    DungeonResult = 115,
    ExchangeReward = 117,
    HelpBox = 118,
    OnHook = 121,
    MessageIcons = 122,
    BusyAnimation = 139,
    AccountLogin = 10000,
};
}

namespace SceneZ
{
enum : int
{
    TopMenuBar = -1,
    MessageIcons = -1,
    Sweep = 10,
    DungeonResult = 11,
    DraggedPicture = 100,
    UpdateNotes = 100,
    ServerTip = 101,
    MessageBox = 9999,
    QuitMenu = 10001,
    TextTip = 59998,
};
}

// The smaller number is asked first. The widgets of a window stand a few steps before the window itself.
namespace TouchPriority
{
enum : int
{
    QuitMenu = -100001,
    Wait = -100000,
    MessageBox = -99999,
    AutoBattle = -99998,
    TextField = -256,
};
}
