/*
 * Explains the controls in a window loaded from a layout; both of its buttons lead to the same
 * exit, which lets the monsters' local AI run again before the window removes itself.
 */
#include "ui/Activities/small/PlayerGuideUI.h"

#include "engine/text/Label.h"
#include "game/actors/Monster.h"
#include "ui/Activities/small/SmallWindowTexts.h"
#include "ui/widgets/frames/UIGLayer.h"

namespace
{
enum Tag   // of the layout
{
    OkButton = 3,
    CloseButton,
    Words
};
}

PlayerGuideUI* PlayerGuideUI::create()
{
    return created(new PlayerGuideUI);
}

bool PlayerGuideUI::init()
{
    if (!Layer::init() || !UIGLayer::LoadLayer(this, "caozuo.txt")) return false;
    // Without a label under this tag the window still opens, just without the words.
    if (auto* words = dynamic_cast<Label*>(getChildByTag(Words)))
        words->setText(text(ControlsText::HowToPlay));
    for (int tag : {OkButton, CloseButton})
        Placed(UIGLayer::getItem(this, tag)).click(this, &PlayerGuideUI::exitMenuCallback);
    return true;
}

void PlayerGuideUI::exitMenuCallback()
{
    Monster::setRunLocalAI(true);
    removeFromParent();
}
