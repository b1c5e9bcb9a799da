/*
 * A round or square question mark that opens a help box with the text found for its flags.
 * Creation fails when there is no such text, and a click looks it up again. The box goes into the
 * window scene, not into the button's parent, so its place and z-order are worked out from the
 * button's position in the world and from the window around it.
 */
#include "ui/widgets/buttons/CommonHelpButton.h"

#include "common/nodes/Screen.h"
#include "game/tables/GuideTables.h"
#include "ui/widgets/Layers.h"
#include "ui/widgets/frames/WindowScene.h"
#include "ui/widgets/notices/CommonHelpBox.h"

CommonHelpButton* CommonHelpButton::create(ResType type, UIFlags flags)
{
    return created(new CommonHelpButton, type, flags);
}

CommonHelpButton*
CommonHelpButton::create(Node* parent, ResType type, UIFlags flags, Point point, int priority, int zOrder)
{
    CommonHelpButton* button = create(type, flags);
    if (!button) return nullptr;
    return put(parent, button)
        .anchor(0, 0)
        .at(point - button->getContentSize().middle())
        .priority(priority)
        .z(zOrder);
}

bool CommonHelpButton::init(ResType type, UIFlags flags)
{
    const std::string pictures[] = {"SystemSet/ques_", "SystemSet/ques_round_", "SystemSet/ques_special_"};
    // The range check must come before the type is used as an index into the pictures.
    if (type < Square || type > Special || !getGamePrompt(flags)) return false;
    UIGButton::init(
        Sprite::create(pictures[type] + "normal.png"), Sprite::create(pictures[type] + "select.png"),
        nullptr);
    m_flags = flags;
    setClick({this, &CommonHelpButton::onButtonClick});
    return true;
}

void CommonHelpButton::onButtonClick()
{
    Node* scene = windowScene();
    const GamePrompt* prompt = getGamePrompt(m_flags);
    // The tag in the scene keeps a second box from opening while one is there.
    if (!getParent() || !prompt || scene->getChildByTag(SceneTag::HelpBox)) return;
    // The smaller number lets the box be asked for touches before the button.
    if (CommonHelpBox* box = CommonHelpBox::create(prompt->substance, getTouchPriority() - 100))
        put(scene, box).at(getPlaceOfBox(box->getContentSize())).tag(SceneTag::HelpBox).z(getZOrderOfBox());
}

// Towards the middle of the screen.
Point CommonHelpButton::getPlaceOfBox(Size box) const
{
    const Point corner = toWorldSpace({0, 0});
    const auto [width, height] = getContentSize();
    const bool isRight = corner.x > getScreenWidth() / 2, isHigh = corner.y > getScreenHeight() / 2;
    // On a screen of 960 by 640, a button with its corner at (700, 400) puts a box of 300 by 200
    // at (400, 200). The limits keep the box from crossing the lower or upper edge.
    return {
        isRight ? corner.x - box.width : corner.x + width,
        isHigh ? std::max(corner.y - box.height, 0.0f)
               : std::min(corner.y + height, getScreenHeight() - box.height)};
}

// Over its window, however deep in it the button stands.
int CommonHelpButton::getZOrderOfBox() const
{
    // Climbs until the parent is the topmost node, so window ends as that node's direct child.
    const Node* window = getParent();
    while (window->getParent() && window->getParent()->getParent()) window = window->getParent();
    return std::max(getParent()->getZOrder(), window->getZOrder()) + 10;
}
