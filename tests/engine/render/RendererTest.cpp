/*
 * Draws small scenes and reads the picture back as letters for colours, to check clipping, shapes,
 * shader programs and the life of textures. Tests put nodes into the scene of the fixture and
 * compare the corners of a picture of 20 x 20 or single pixels. Nodes defined here call the
 * renderer from `visit` or `draw`.
 */
#include "engine/render/Renderer.h"

#include "engine/scene/Sprite.h"
#include "tests/PictureStage.h"

namespace
{
using RendererTest = PictureStage;

// Draws its children within a clip, as an override of `visit` does.
struct Clip : Node
{
    static Clip* create(const Rect& pixels)
    {
        Clip* clip = created(new Clip);
        clip->pixels = pixels;
        return clip;
    }
    void visit() override
    {
        // The pair encloses the children; without the pop, the clip would also cut whatever is
        // drawn later.
        Renderer::get().pushClip(pixels);
        Node::visit();
        Renderer::get().popClip();
    }
    Rect pixels;
};

struct Shapes : Node
{
    static Shapes* create() { return created(new Shapes); }
    void draw() override
    {
        fillRect({0, 0, 10, 5}, {255, 0, 0, 255});
        drawLine({0, 8}, {20, 8}, {0, 255, 0, 255});
    }
};
}

TEST_F(RendererTest, ClipsNestAndEnd)
{
    Clip* outer = put(scene, Clip::create({0, 0, 10.9f, 100}));
    Clip* inner = put(outer, Clip::create({0, 10, 100, 100}));
    put(inner, Sprite::create("corners.png")).anchor(0, 0);
    // The outer clip keeps the left half and the inner one the upper half, so only the red corner
    // is left.
    EXPECT_EQ(corners(0, 0), "R...");
    Sprite* after = put(outer, Sprite::create("corners.png")).anchor(0, 0);
    EXPECT_EQ(corners(0, 0), "R.B.");
    after->removeFromParent();
    put(scene, Sprite::create("corners.png")).anchor(0, 0);
    EXPECT_EQ(corners(0, 0), "RGBW");
    // A clip of negative size has to get through a frame; no pixels are compared.
    inner->pixels = {5, 5, -20, -20};
    step();
}

TEST_F(RendererTest, ShapesLieInTheNodesOwnSpace)
{
    // Turned like this, the rectangle covers x from 95.5 to 100.5 and y from 100 to 110. The line
    // at 8 lands on x = 92.5, the middle of pixel column 92.
    put(scene, Shapes::create()).at(100.5f, 100).rotation(-90);   // x points up
    step();
    EXPECT_EQ(letter(pixel(97, 108)), 'R');
    EXPECT_EQ(letter(pixel(97, 112)), '.');
    EXPECT_EQ(letter(pixel(92, 115)), 'G');
    EXPECT_EQ(letter(pixel(91, 115)), '.');
}

TEST_F(RendererTest, ANodesProgramIsItsOwnUntilItGetsTheStandardOneBack)
{
    const char* onlyRed = R"(
        precision mediump float;
        uniform sampler2D u_texture;
        uniform float u_blue;
        varying vec2 v_texCoord;
        varying vec4 v_fragmentColor;
        void main() { gl_FragColor = vec4(texture2D(u_texture, v_texCoord).r, 0.0, u_blue, 1.0); })";
    Sprite* sprite = put(scene, Sprite::create("corners.png")).anchor(0, 0);
    put(sprite, Sprite::create("corners.png")).at(20, 0).anchor(0, 0);
    step();
    // Two sprites with the same texture and program share one draw call.
    EXPECT_EQ(Renderer::get().getDrawCalls(), 1);

    Program* program = Program::create(Program::standardVertexSource(), onlyRed);
    sprite->setProgram(program);
    EXPECT_EQ(corners(0, 0), "R..R");
    EXPECT_EQ(corners(20, 0), "RGBW");
    // Red and white have a red part, which with full blue gives magenta; the other two corners
    // turn blue.
    program->setUniform("u_blue", {1});
    EXPECT_EQ(corners(0, 0), "MBBM");

    sprite->setProgram(Program::byName("ShaderPositionTextureColor"));
    EXPECT_EQ(corners(0, 0), "RGBW");
    EXPECT_EQ(Renderer::get().getDrawCalls(), 1);
    EXPECT_EQ(Program::create(Program::standardVertexSource(), "no shader"), nullptr);
}

TEST_F(RendererTest, DrawsWhatWasHandedInBeforeItsTextureGoes)
{
    struct Brief : Node
    {
        void draw() override
        {
            // The only reference here goes right after `add`, so the quad has to be drawn before
            // the texture is destroyed.
            auto* texture = new Texture;
            const uint32_t red = 0xff0000ff;
            texture->init(&red, PixelFormat::RGBA8888, 1, 1);
            Renderer::get().add(Quad::box({}, {0, 0, 20, 20}, Color4(), {0, 0, 1, 1}), texture);
            texture->release();
        }
    };
    put(scene, created(new Brief));
    EXPECT_EQ(corners(0, 0), "RRRR");
}
