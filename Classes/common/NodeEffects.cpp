/*
 * Builds actions for opening, shaking and pulsing nodes and hands them to the node, which runs
 * them after the call has returned. The opening effects aim at the middle of the screen through
 * centred; the two sideways shakes share shake, whose tag tells whether one is still running. The
 * grey look is a shader program set on the node until clearShader puts the standard one back.
 */
#include "common/NodeEffects.h"

#include "common/Screen.h"
#include "engine/actions/Actions.h"
#include "engine/render/Program.h"

namespace
{
constexpr int ShakeTag = 1001;

Point centred(float width, float height)
{
    // Gives the lower left corner: on a screen of 960 by 640, a node of 400 by 200 goes to 280,
    // 220.
    return {(getScreenWidth() - width) / 2, (getScreenHeight() - height) / 2};
}

void shake(Node* node, Point offset, float moveSeconds, int times, CallAction* callback)
{
    // A second shake would take a displaced position for home and leave the node there.
    if (!isActoinDone(node, ShakeTag)) return;
    Point place = node->getPosition();
    Action* there = act::moveTo(moveSeconds, place + offset);
    Action* back = act::moveTo(moveSeconds, place);
    Action* whole = act::sequence({act::repeat(act::sequence({there, back}), times), callback});
    whole->setTag(ShakeTag);
    node->runAction(whole);
}

// The weights add up to 1, so white stays white, while pure red becomes a grey of 0.299. Alpha is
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
}

void runEffect_OpenTwoView(Node* first, Node* second, float duration)
{
    Size a = first->getContentSize(), b = second->getContentSize();
    first->setAnchorPoint({0, 0});
    second->setAnchorPoint({0, 0});
    first->setPosition(centred(a.width, a.height));
    second->setPosition(centred(b.width, b.height));
    // Places the pair side by side as one block. Sizes of 300 by 400 and 200 by 300 on 960 by 640
    // give 230, 120 for the first and 530, 220 for the second, so both tops are at 520.
    Point place = centred(a.width + b.width, a.height);
    first->runAction(act::moveTo(duration, place));
    second->runAction(act::moveTo(duration, place + Point{a.width, a.height - b.height}));
}

void runEffect_OpenView(Node* node, Point start, float duration)
{
    Size size = node->getContentSize();
    node->setPosition(start);
    node->setScale(0);
    node->runAction(
        act::spawn({act::moveTo(duration, centred(size.width, size.height)), act::scaleTo(duration, 1)}));
}

void runEffect_Scale(Node* node, float duration)
{
    node->setScale(0);
    node->runAction(act::scaleTo(duration, 1));
}

// One second and 5 times give 0.05 seconds a move, and 10 moves take 0.5.
void runEffect_ShakeX(Node* node, float amplitude, float duration, int times, CallAction* callback)
{
    // Half as long as it is told to be.
    if (node && times > 0) shake(node, {amplitude, 0}, duration / times / 4, times, callback);
}

void runEffect_ShakeY(Node* node, float amplitude, float duration, int times, CallAction* callback)
{
    // One second and 5 times give 0.1 seconds a move, so the 10 moves fill it. The test on times
    // also keeps the division from zero.
    if (node && times > 0) shake(node, {0, amplitude}, duration / times / 2, times, callback);
}

void runEffect_ShakeScale(Node* node, float scale, float duration, int times, CallAction* callback)
{
    if (!node || times < 1) return;
    float seconds = duration / times / 2;
    // Each pulse ends at scale 1, whatever the scale was before.
    Action* pulse = act::sequence({act::scaleTo(seconds, scale), act::scaleTo(seconds, 1)});
    node->runAction(act::sequence({act::repeat(pulse, times), callback}));
}

bool isActoinDone(const Node* node, int tag)
{
    Action* action = node->getActionByTag(tag);
    return !action || action->isDone();
}

void setShader_Gray(Node* node)
{
    static WeakPtr<Program> gray;   // shared by all grey nodes
    if (!node) return;
    // The weak pointer doesn't keep the program, so it is made anew once the last one is gone.
    if (!gray) gray = Program::create(Program::standardVertexSource(), GrayFragmentSource);
    node->setProgram(gray.get());
}

void clearShader(Node* node)
{
    if (node) node->setProgram(Program::byName("ShaderPositionTextureColor"));
}
