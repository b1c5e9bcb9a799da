/*
 * Fills one page with ways to draw a picture: nine-slices, clipping, radial progress, shaders,
 * tints and blending, a text stroke, plain shapes and a sprite batch. Two small nodes do their own
 * drawing: Clip wraps the visit of its children in a clip rectangle, and Shapes draws without any
 * sprite.
 */
#include "ui/widgets/Pictures.h"
#include "common/nodes/NodeEffects.h"
#include "engine/scene/Layer.h"
#include "engine/scene/RadialProgress.h"
#include "engine/scene/SpriteBatch.h"
#include "engine/scene/View.h"
#include "tests/gallery/Gallery.h"
#include "ui/widgets/texts/Caption.h"

namespace
{
// Shows its children through a window in their middle.
class Clip : public Node
{
public:
    void visit() override
    {
        // The node's content size is the window: it is taken to world coordinates and then to
        // pixels for the renderer. Without a size nothing would show.
        Size size = getContentSize();
        Rect shown = getWorldTransform().box({0, 0, size.width, size.height});
        Renderer::get().pushClip(View::get().toPixels(shown));
        Node::visit();
        // Has to match the push above, or the clip would also cut what is drawn after this node.
        Renderer::get().popClip();
    }
};

class Shapes : public Node
{
public:
    void draw() override
    {
        fillRect({0, 0, 60, 40}, {200, 60, 40, 160});
        drawLine({0, 50}, {60, 70}, Gold);
        // The rhombus calls get a point in world coordinates, unlike fillRect and drawLine above,
        // so the node's transform is applied by hand.
        Point corner = getWorldTransform()({80, 30});
        drawSolidRhombus(corner, {80, 50}, {70, 140, 220, 200});
        drawRhombus(corner, {80, 50});
    }
};

GalleryPage pictures("pictures and effects", [](Node* page) {
    put(page, gen9Sprite("BoxFrame.png", {90, 48})).at(85, 540);
    put(page, gen9Sprite("BoxFrame.png", {200, 60})).at(250, 540);
    put(page, gen9Sprite("BoxFrame.png", {60, 160})).at(400, 490);
    put(page, gen9Sprite("commonSmallBG.png", {0, 0, 466, 371}, {20, 90, 368, 265}, {300, 220})).at(180, 370);
    put(page, gen9Sprite("ButtonNormal.png", {260, 90})).at(590, 530);
    put(page, gen9Sprite("ButtonNormal.png", {90, 130})).at(480, 370);
    caption(page, "Nine-slices", 18).at(240, 235);

    Clip* clip = put(page, created(new Clip)).at(590, 320).size(140, 140);
    // Three rows of three: i = 5 stands at (140, 70), on the edge of the 140 wide window, turned
    // by 75.
    for (int i = 0; i < 9; ++i)
        put(clip, Sprite::create("ItemIcon/gem.png")).at(i % 3 * 70, i / 3 * 70).rotation(i * 15);
    caption(page, "Clipped", 18).at(660, 290);

    for (int i = 0; i < 4; ++i)
    {
        RadialProgress* progress = RadialProgress::create(Sprite::create("ItemIcon/potion.png"));
        // Gives 20, 45, 70 and 95 percent, in two rows of two.
        progress->setPercentage(20 + i * 25);
        put(page, progress).anchor(0.5f, 0.5f).at(800 + i % 2 * 90, 410 - i / 2 * 90 + 100);
    }
    caption(page, "Radial progress", 18).at(845, 360);

    put(page, ColorLayer::create({50, 80, 60}, 530, 90)).at(35, 115);
    Sprite* looks[5];
    const char* names[] = {"plain", "grey", "outline", "tinted", "additive"};
    for (int i = 0; i < 5; ++i)
    {
        looks[i] = put(page, Sprite::create("ItemIcon/sword.png")).at(90 + i * 105, 160);
        caption(page, names[i], 18).at(90 + i * 105, 100);
    }
    // The first sprite is left as it is, for comparison with the other four.
    setShader_Gray(looks[1]);
    setShader_Outline(looks[2], 5, Gold);
    looks[3]->setColor({255, 120, 120});
    looks[4]->setBlend({1, 1});

    Label* title = Label::create("Stroke", "Arial", 36);
    put(page, title).at(680, 170);
    // The title already has its place when the stroke is made from it, and z -1 draws the stroke
    // behind the title.
    put(page, createStroke(title, 4, {180, 40, 30})).z(-1);
    caption(page, "createStroke", 18).at(680, 100);

    put(page, created(new Shapes)).at(780, 130);
    caption(page, "Shapes", 18).at(860, 100);

    SpriteBatch* batch = put(page, SpriteBatch::create("1.png"));
    // A batch draws its children from one texture, so the sprites use the batch's own picture. The
    // wave runs from x = 30 to about 933.
    for (int i = 0; i < 60; ++i)
        put(batch, Sprite::create("1.png")).at(30 + i * 15.3f, 45 + 18 * std::sin(i * 0.4f));
});
}
