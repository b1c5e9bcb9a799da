/*
 * Lays out a page on which actions run on sprites without end, so that they can be judged by eye.
 * The table pairs a caption with an action, and one loop places both in a grid. The bottom row
 * holds what needs its own setup: a frame animation, a radial progress, a shake and a sprite torn
 * into rows on a click.
 */
#include "engine/actions/Actions.h"
#include "common/nodes/NodeEffects.h"
#include "engine/scene/RadialProgress.h"
#include "engine/widgets/Menu.h"
#include "tests/gallery/Gallery.h"
#include "ui/widgets/texts/Caption.h"

namespace
{
// There and back for ever.
Action* swing(Action* there, Action* back)
{
    // The way back has to undo the way there, or the sprite would drift further with each round.
    return act::repeatForever(act::sequence({there, act::wait(0.2f), back, act::wait(0.2f)}));
}

GalleryPage actions("actions", [](Node* page) {
    const Point right{60, 0}, left{-60, 0};
    const std::pair<const char*, Action*> exhibits[] = {
        {"moveBy", swing(act::moveBy(1, right), act::moveBy(1, left))},
        {"easeOut", swing(act::easeOut(act::moveBy(1, right)), act::easeOut(act::moveBy(1, left)))},
        {"jumpBy", swing(act::jumpBy(1, right, 40, 2), act::jumpBy(1, left, 40, 2))},
        {"bezierBy", swing(act::bezierBy(1, {0, 60}, {60, 60}, right), act::moveBy(1, left))},
        {"spawn", swing(
                      act::spawn({act::moveBy(1, right), act::rotateBy(1, 180)}),
                      act::spawn({act::moveBy(1, left), act::rotateBy(1, -180)}))},
        {"scaleTo", swing(act::scaleTo(1, 1.4f, 0.6f), act::scaleTo(1, 1))},
        {"rotateBy", act::repeatForever(act::rotateBy(2, 360))},
        {"fadeTo", swing(act::fadeTo(1, 60), act::fadeTo(1, 255))},
        {"blink", act::repeatForever(act::blink(1, 2))},
        {"hide, show", swing(act::hide(), act::show())},
    };
    // The bound has to match the number of exhibits. With five to a row, exhibit 7 stands at x 90
    // + 2 * 185 = 460, y 500 - 170 = 330.
    for (int i = 0; i < 10; ++i)
    {
        float x = 90 + i % 5 * 185, y = 500 - i / 5 * 170;
        put(page, Sprite::create("ItemIcon/hammer.png")).at(x, y)->runAction(exhibits[i].second);
        caption(page, exhibits[i].first, 18).at(x + 20, y - 70);
    }

    put(page, createAnimWithFile("%02d.png", 1, 30, 4, true)).at(90, 130).scale(2);
    caption(page, "createAnimWithFile", 18).at(100, 90);
    RadialProgress* progress = put(page, RadialProgress::create(Sprite::create("ItemIcon/potion.png")));
    progress->setPosition(250, 110);
    // The first step empties the circle at once; without it the second round would start full and
    // show no movement.
    progress->runAction(act::repeatForever(act::sequence({act::progressTo(0, 0), act::progressTo(3, 100)})));
    caption(page, "progressTo", 18).at(290, 90);

    Sprite* shaken = put(page, Sprite::create("ItemIcon/gem.png")).at(480, 150);
    // Calling takes no time, so the wait alone spaces the shakes.
    shaken->runAction(act::repeatForever(act::sequence(
        {act::call(shaken, [](Node* node) { runEffect_ShakeY(node, 8, 0.5f, 4); }), act::wait(1)})));
    caption(page, "runEffect_ShakeY", 18).at(480, 90);

    // The action runs on this parent node, and the button stays outside it so as not to be torn
    // too.
    Node* torn = put(page, Node::create());
    put(torn, Sprite::create("ItemIcon/sword.png")).at(680, 150);
    MenuItem* tear =
        MenuItem::createText("splitRows", {torn, [torn] { torn->runAction(act::splitRows(4, 9)); }});
    put(page, Menu::create({tear})).at(680, 90);
});
}
