/*
 * Moves, scales and shakes nodes with timed actions, changes their shaders, plays numbered
 * pictures as sprites, and draws outlines and flat shapes. The moving and scaling effects only
 * start an action and return, and a callback comes last in its sequence. The flat shapes go to the
 * renderer as quads during the call. Two things outlast a call and are shared by all nodes: the
 * weakly held grey program and the flag in isAnimPlayAtFrame.
 */
#include "common/nodes/NodeEffects.h"

#include "common/nodes/NodeGeometry.h"
#include "common/nodes/Screen.h"
#include "common/text/Format.h"
#include "engine/actions/Actions.h"
#include "engine/render/Animation.h"
#include "engine/scene/RenderTarget.h"
#include "engine/scene/Sprite.h"

#include <numbers>

namespace
{
constexpr int ShakeTag = 1001;

// Where the lower left corner must lie for a box to be in the middle: 200 x 100 on a screen of 800
// x 600 gives (300, 250).
Point centred(float width, float height)
{
    return {(getScreenWidth() - width) / 2, (getScreenHeight() - height) / 2};
}

void shake(Node* node, Point offset, float moveSeconds, int times, CallAction* callback)
{
    // A second shake would take the displaced position for the resting place and leave the node
    // there. A refused call drops its callback too.
    if (!isActoinDone(node, ShakeTag)) return;
    Point place = node->getPosition();
    Action* there = act::moveTo(moveSeconds, place + offset);
    Action* back = act::moveTo(moveSeconds, place);
    // Each repetition is two moves, so the whole takes 2 * times * moveSeconds, and the node ends
    // where it began.
    Action* whole = act::sequence({act::repeat(act::sequence({there, back}), times), callback});
    whole->setTag(ShakeTag);
    node->runAction(whole);
}

// The weights add up to 1, so white stays white and pure red becomes a grey of 0.299. Alpha is
// kept.
const char* const GrayFragmentSource = "#ifdef GL_ES \n"
                                       " \t\tprecision mediump float; \n"
                                       " \t\t#endif \n"
                                       " \t\tuniform sampler2D u_texture; \n"
                                       " \t\tvarying vec2 v_texCoord; \n"
                                       " \t\tvarying vec4 v_fragmentColor; \n"
                                       " \t\tvoid main(void) \n"
                                       " \t\t{ \n"
                                       " \t\t// Convert to greyscale using NTSC weightings \n"
                                       " \t\tvec4 col = texture2D(u_texture, v_texCoord); \n"
                                       " \t\tfloat grey = dot(col.rgb, vec3(0.299, 0.587, 0.114)); \n"
                                       " \t\tgl_FragColor = vec4(grey, grey, grey, col.a); \n"
                                       " \t\t}";

// The quad grows by the outline's width on each side, and what it shows of the texture with it.
const char* const OutlineVertexSource = R"(
attribute vec4 a_position;
attribute vec4 a_color;
attribute vec2 a_texCoord;
uniform mat4 u_matrix;
uniform mediump float u_outlineSizeInPixel, u_texWidth, u_texHeight;
varying vec4 v_fragmentColor;
varying vec2 v_texCoord;
void main()
{
    vec2 outward = sign(a_texCoord - 0.5) * u_outlineSizeInPixel;
    gl_Position = u_matrix * (a_position + vec4(outward.x, -outward.y, 0.0, 0.0));
    v_fragmentColor = a_color;
    v_texCoord = a_texCoord + outward / vec2(u_texWidth, u_texHeight);
}
)";

// Looks around each place in a circle: a quarter turn, in four directions at once.
const char* const OutlineFragmentSource = R"(
precision mediump float;
uniform sampler2D u_texture;
uniform float u_outlineSizeInPixel, u_texWidth, u_texHeight;
uniform vec4 u_outlineColor;
varying vec4 v_fragmentColor;
varying vec2 v_texCoord;
vec4 texel(vec2 offset)
{
    vec2 place = v_texCoord + offset * u_outlineSizeInPixel / vec2(u_texWidth, u_texHeight);
    vec2 inside = step(0.0, place) * step(place, vec2(1.0));
    return texture2D(u_texture, place) * inside.x * inside.y;
}
void main()
{
    float alpha = 0.0;
    for (int i = 0; i < 32; ++i)
    {
        float angle = float(i) * 2.0 / (3.1416 * u_outlineSizeInPixel);
        if (angle > 1.5708 || alpha == 1.0) break;
        vec2 one = vec2(cos(angle), sin(angle)), two = vec2(-one.y, one.x);
        alpha = max(alpha, max(max(texel(one).a, texel(-one).a), max(texel(two).a, texel(-two).a)));
    }
    vec4 own = v_fragmentColor * texel(vec2(0.0));
    gl_FragColor = own + u_outlineColor * alpha * (1.0 - own.a);
}
)";

// The member pointer chooses how a name becomes a frame; the rest is the same for both kinds. The
// numbers run from first to last inclusive, and 10 fps shows each frame for 0.1 seconds, so fps
// must not be 0.
Sprite* play(
    void (Animation::*add)(const std::string&), const std::string& format, int first, int last, float fps,
    bool loop)
{
    Animation* animation = Animation::create(1 / fps);
    for (int number = first; number <= last; ++number) (animation->*add)(formatText(format, number));
    Sprite* sprite = Sprite::create();
    // Anchored at the middle of the bottom edge, so that frames of different heights stand on the
    // same ground.
    sprite->setAnchorPoint({0.5f, 0});
    Action* action = act::animate(animation);
    sprite->runAction(loop ? act::repeatForever(action) : action);
    return sprite;
}

void fillNextTo(const Node* node, const Rect& rect, Color4 color)   // in its parent's space
{
    Transform place = node->getParent() ? node->getParent()->getWorldTransform() : Transform{};
    Renderer::get().add(Quad::box(place, rect, color), nullptr);
}

// The corners go in the order of a triangle strip: a is opposite d, and b opposite c. Given in a
// circle round the outline they would cross.
void fillCorners(Point a, Point b, Point c, Point d, Color4 color)
{
    color = premultiplied(color);
    Renderer::get().add({{a, color, {}}, {b, color, {}}, {c, color, {}}, {d, color, {}}}, nullptr);
}
}

// Both start in the middle and slide apart until they stand side by side with their tops level. On
// 800 x 600, views of 200 x 300 and 100 x 200 end at (250, 150) and (450, 250), both with their
// top at 450. The anchors are set to the corner because centred works with corners.
void runEffect_OpenTwoView(Node* first, Node* second, float duration)
{
    Size a = first->getContentSize(), b = second->getContentSize();
    first->setAnchorPoint({0, 0});
    second->setAnchorPoint({0, 0});
    first->setPosition(centred(a.width, a.height));
    second->setPosition(centred(b.width, b.height));
    Point place = centred(a.width + b.width, a.height);
    first->runAction(act::moveTo(duration, place));
    second->runAction(act::moveTo(duration, place + Point{a.width, a.height - b.height}));
}

// Grows from nothing while it moves from start to the middle. The anchor point is left alone, so
// the target fits a node that is positioned by its lower left corner.
void runEffect_OpenView(Node* node, Point start, float duration)
{
    Size size = node->getContentSize();
    node->setPosition(start);
    node->setScale(0);
    node->runAction(
        act::spawn({act::moveTo(duration, centred(size.width, size.height)), act::scaleTo(duration, 1)}));
}

// Ends at scale 1, whatever scale the node had before.
void runEffect_Scale(Node* node, float duration)
{
    node->setScale(0);
    node->runAction(act::scaleTo(duration, 1));
}

void runEffect_ShakeX(Node* node, float amplitude, float duration, int times, CallAction* callback)
{
    // Half as long as it is told to be.
    if (node && times > 0) shake(node, {amplitude, 0}, duration / times / 4, times, callback);
}

// Two moves for each time: 2 seconds and 5 times give moves of 0.2 seconds. With times below 1
// nothing runs, not even the callback, and the division by zero is avoided.
void runEffect_ShakeY(Node* node, float amplitude, float duration, int times, CallAction* callback)
{
    if (node && times > 0) shake(node, {0, amplitude}, duration / times / 2, times, callback);
}

// Sets no tag and asks for none, so unlike the shakes along an axis it also starts while another
// is running. Each pulse ends at scale 1, not at the scale found.
void runEffect_ShakeScale(Node* node, float scale, float duration, int times, CallAction* callback)
{
    if (!node || times < 1) return;
    float seconds = duration / times / 2;
    Action* pulse = act::sequence({act::scaleTo(seconds, scale), act::scaleTo(seconds, 1)});
    node->runAction(act::sequence({act::repeat(pulse, times), callback}));
}

// Also true when no action has the tag, so it can be asked before the first run.
bool isActoinDone(const Node* node, int tag)
{
    Action* action = node->getActionByTag(tag);
    return !action || action->isDone();
}

void setShader_Gray(Node* node)
{
    static WeakPtr<Program> gray;   // shared by all grey nodes
    if (!node) return;
    // The weak pointer doesn't keep the program alive; once it is gone, the next call creates it
    // again.
    if (!gray) gray = Program::create(Program::standardVertexSource(), GrayFragmentSource);
    node->setProgram(gray.get());
}

// Sets the standard program by name, whichever one the node had before the effect.
void clearShader(Node* node)
{
    if (node) node->setProgram(Program::byName("ShaderPositionTextureColor"));
}

Sprite* createAnimWithFile(const std::string& format, int first, int last, float fps, bool loop)
{
    return play(&Animation::addFile, format, first, last, fps, loop);
}

Sprite* createAnimWithFrameFile(const std::string& format, int first, int last, float fps, bool loop)
{
    return play(&Animation::addFrame, format, first, last, fps, loop);
}

// True only for the call that first finds the frame on show: hidden, shown, shown, hidden, shown
// gives false, true, false, false, true. The sprite's user data must be null or an Animation, as
// the cast checks nothing.
bool isAnimPlayAtFrame(const Sprite* sprite, unsigned frame)
{
    static bool wasShown = false;   // by whichever sprite was asked about last
    auto* animation = static_cast<const Animation*>(sprite->getUserData());
    bool isShown = animation && frame < animation->getFrames().size() &&
                   sprite->isFrameDisplayed(animation->getFrames()[frame]);
    // The exchange stands first so that the flag is updated at each call; behind isShown it would
    // be skipped for a hidden frame.
    return !std::exchange(wasShown, isShown) && isShown;
}

// Each call makes a program of its own, because the uniforms hold this node's size and colour;
// after a change of size it must be called again. The shader divides by size, so that must be
// above 0. A size of 3 gives steps of about 0.21 radians, so 8 steps in four directions look at 32
// places.
void setShader_Outline(Node* node, int size, Color4 color)
{
    Program* program = Program::create(OutlineVertexSource, OutlineFragmentSource);
    if (!program) return;
    // The shader adds the outline's colour, weighted by alpha, to the node's own, which needs
    // premultiplied values.
    color = premultiplied(color);
    program->setUniform("u_outlineSizeInPixel", {float(size)});
    program->setUniform("u_texWidth", {node->getContentSize().width});
    program->setUniform("u_texHeight", {node->getContentSize().height});
    program->setUniform(
        "u_outlineColor", {color.r / 255.0f, color.g / 255.0f, color.b / 255.0f, color.a / 255.0f});
    node->setProgram(program);
}

// Makes a sprite of the outline by drawing the given one 90 times in a circle, tinted with the
// outline's colour. The result is not added to any parent; its position counts in the space of the
// sprite's parent. Without a target it returns null before the sprite is touched.
Sprite* createStroke(Sprite* sprite, float size, Color3 color)
{
    Size picture = sprite->getContentSize();
    RenderTarget* target =
        RenderTarget::create(int(picture.width + 2 * size), int(picture.height + 2 * size));
    if (!target) return nullptr;

    Point position = sprite->getPosition(), anchor = sprite->getAnchorPointInPoints();
    Color3 ownColor = sprite->getColor();
    bool visible = sprite->isVisible();
    sprite->setColor(color);
    // A hidden sprite must be shown to be drawn; its own state is put back after the loop.
    sprite->setVisible(true);
    for (int degrees = 0; degrees < 360; degrees += 4)
    {
        float angle = degrees * std::numbers::pi_v<float> / 180;
        // The 1 + keeps the offset between 0 and 2 * size, so the picture stays within the target,
        // which is larger by just that much.
        sprite->setPosition(anchor + Point{1 + std::sin(angle), 1 + std::cos(angle)} * size);
        target->draw(sprite);
    }
    sprite->setPosition(position);
    sprite->setColor(ownColor);
    sprite->setVisible(visible);

    Sprite* stroke = Sprite::createWithTexture(target->getTexture());
    // Position less anchor is the sprite's lower left corner, and half the picture leads to its
    // centre: (100, 50) with an anchor of (0, 0) and a picture of 40 x 20 gives (120, 60).
    stroke->setPosition(position - anchor + Point{picture.width, picture.height} * 0.5f);
    return stroke;
}

// Moves the rectangle by its own origin too: a node at (100, 50) with a rectangle from (-20, -10)
// is filled from (80, 40).
void drawNodeRect(const Node* node, Color4 color)
{
    Rect rect = getBoundingRect(node);
    fillNextTo(
        node, {node->getPositionX() + rect.x, node->getPositionY() + rect.y, rect.width, rect.height}, color);
}

// Takes only the size of the rectangle, so the fill starts at the node's position itself.
void visitNodeRect(const Node* node, Color4 color)
{
    Rect rect = getBoundingRect(node);
    fillNextTo(node, {node->getPositionX(), node->getPositionY(), rect.width, rect.height}, color);
}

void drawRhombus(Point left, Size size)
{
    Point middle{left.x + size.width / 2, left.y}, up{0, size.height / 2}, right{size.width / 2, 0};
    // Pulls the corners towards the middle, by one unit on the shorter axis: 40 x 20 gives 0.9, so
    // 10 becomes 9 and 20 becomes 18. Neither side may be 0.
    float inner = 1 - 2 / std::min(size.width, size.height);
    // The first corner stands again at the end, so that the fourth side closes the ring.
    const Point corners[] = {right, up, right * -1, up * -1, right};
    for (int i = 0; i < 4; ++i)
        fillCorners(
            middle + corners[i], middle + corners[i + 1], middle + corners[i] * inner,
            middle + corners[i + 1] * inner, White);
}

void drawSolidRhombus(Point left, Size size, Color4 color)
{
    Point middle{left.x + size.width / 2, left.y}, up{0, size.height / 2};
    // Left, bottom, top, right: the order that fillCorners needs.
    fillCorners(left, middle - up, middle + up, {left.x + size.width, left.y}, color);
}
