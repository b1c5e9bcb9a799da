/*
 * Shows tutorial arrows pointing at fixed rectangles, two pictures circling without end, and a
 * button that clears the interface textures while all this is on screen.
 */
#include "engine/actions/Actions.h"
#include "game/guide/ArrowTip.h"
#include "game/guide/CActionOval.h"
#include "tests/gallery/Gallery.h"
#include "ui/Shell/UIMediator.h"
#include "ui/widgets/buttons/TextButton.h"

static GalleryPage arrows("arrows of the tutorial", [](Node* page) {
    const std::pair<ArrowTipsData, Rect> tips[] = {
        {{.dir = 2, .animatype = 100, .text = "Down, at a square"}, {120, 360, 80, 80}},
        {{.dir = 8, .animatype = 101, .text = "Up"}, {300, 470, 80, 80}},
        {{.dir = 7, .animatype = 103, .text = "To the left"}, {540, 490, 150, 56}},
        {{.dir = 9, .animatype = 0, .text = "To the right"}, {680, 300, 260, 110}},
        {{.dir = 2, .animatype = 104}, {120, 200, 80, 80}}};
    // An arrow takes a function for its target, not a rectangle. The lambda holds a copy, since
    // the tips array is gone when the page function returns.
    for (const auto& [arrow, target] : tips) put(page, ArrowTip::create(arrow, [target] { return target; }));

    // Both pictures run the same oval around the same centre, one of them mirrored.
    for (bool mirrored : {false, true})
        put(page, Sprite::create("systemMenu/XingZuo.png"))
            ->runAction(act::repeatForever(CActionOval::creat(3, 120, 50, {480, 170}, mirrored, 0)));
    put(page, textButton("Wait a frame", {page, [] { UIMediator::getInstance()->clearTexturesForUI(); }}))
        .at(80, 40);
});
