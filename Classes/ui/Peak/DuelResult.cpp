/*
 * Lays the result over the world's scene with a way out and a countdown. Both the button and the
 * countdown call back into World, which does the leaving; this code only passes on the view and
 * the seconds left.
 */
#include "ui/Peak/DuelResult.h"

#include "common/Texts.h"
#include "engine/widgets/Menu.h"
#include "game/world/World.h"
#include "ui/widgets/buttons/UIMenuItem.h"
#include "ui/widgets/texts/Caption.h"

namespace
{
constexpr int Seconds = 5;
constexpr int CountdownTag = 101, ExitTag = 102;   // by which the world finds them
}

void showDuelResult(bool hasWon, const std::string& rewardLine)
{
    World* world = World::getInstance();
    Node* view = put(world->getScene(), Node::create());
    put(view, Sprite::create("Athletics/rewardBox.png")).at(480, 320);
    put(view, Sprite::create(hasWon ? "Athletics/win.png" : "Athletics/fail.png")).at(496, 377);
    put(view, outlined(rewardLine, 28, Corn, 2)).at(496, 275);
    Menu* exit = put(view, Menu::create()).at(403, 207).tag(ExitTag);
    put(exit, UIMenuItem::create(
                  Sprite::create("ButtonNormal.png"), Sprite::create("ButtonSelect.png"),
                  {world, &World::_exitPeakCopyMapButtonCallBack}))
        .anchor(0, 0);
    put(view, label(formatText(Text::LeavingIn, Seconds), 28, Primrose)).at(512, 231).tag(CountdownTag);
    // The count is shared through a pointer because the lambda's own copies are const. It is
    // lowered before it is passed, so World first gets 4.
    const auto countDown = [=, left = std::make_shared<int>(Seconds)] {
        world->_exitPeakCopyMapCallBack(view, --*left);
    };
    Scheduler::get().schedule({view, countDown}, 1, Seconds - 1);
}
