/*
 * Reads a layout text field by field and makes a node of each element. The reader only moves
 * forwards, so each loader has to take exactly the fields of its line, in their order, even those
 * it doesn't use. Texts and text fields become children of the window itself, while items go into
 * one menu, where getItem() looks for them.
 */
#include "ui/widgets/frames/UIGLayer.h"

#include "common/nodes/Screen.h"
#include "engine/files/Files.h"
#include "engine/widgets/Menu.h"
#include "ui/widgets/Pictures.h"
#include "ui/widgets/frames/AnalyticFile.h"
#include "ui/widgets/texts/InputTextField.h"

namespace
{
constexpr int MenuTag = -10000;   // of the menu that holds all items
constexpr char Comma = ',', LineEnd = '\n';

// The values are the numbers that begin the lines of a layout, so their order is part of the
// format.
enum ElementType
{
    MenuItemElement,
    InputElement,
    LabelElement
};

// The nine fields that all elements share. Members are initialized in the order of their
// declaration, and each initializer reads the next field, so the declarations must stay in the
// order of the file. An x of 0.5 on a screen 960 wide becomes 480.
struct Place
{
    explicit Place(AnalyticFile& file)
        : x(file.GetFloat(Comma) * getScreenWidth()),
          y(file.GetFloat(Comma) * getScreenHeight()),
          anchorX(file.GetFloat(Comma)),
          anchorY(file.GetFloat(Comma)),
          scaleX(file.GetFloat(Comma)),
          scaleY(file.GetFloat(Comma)),
          z(file.GetInt(Comma)),
          tag(file.GetInt(Comma)),
          rotation(file.GetFloat(Comma))
    {}
    void add(Node* parent, Node* element) const
    {
        // The scale is left out here; only menu items apply it.
        put(parent, element).at(x, y).anchor(anchorX, anchorY).z(z).tag(tag).rotation(rotation);
    }

    float x, y, anchorX, anchorY, scaleX, scaleY;
    int z, tag;
    float rotation;
};

void skipFont(AnalyticFile& file)   // all texts are in Arial
{
    // Reading the field moves the file on to the next one.
    file.GetString(Comma);
}

Color3 readColor(AnalyticFile& file, char end)
{
    // Separate variables fix the order of reading, which the arguments of a call would not.
    int red = file.GetInt(Comma), green = file.GetInt(Comma), blue = file.GetInt(end);
    return {uint8_t(red), uint8_t(green), uint8_t(blue)};
}

void LoadMenuItem(AnalyticFile& file, Node* menu)
{
    const int format = file.GetInt(Comma);
    const Place place(file);
    const std::string normal = file.GetString(Comma), selected = file.GetString(Comma),
                      disabled = file.GetString(LineEnd);
    // Holds for the pictures loaded by the next statement, and is set back right after it. A
    // number outside the range, such as -1, leaves the format as it is.
    if (format >= 0 && format <= int(PixelFormat::RGB888)) Texture::setDefaultFormat(PixelFormat(format));
    UIMenuItem* item = UIMenuItem::create(
        normal.empty() ? Node::create() : Sprite::create(normal), optionalSprite(selected),
        optionalSprite(disabled));
    Texture::setDefaultFormat(PixelFormat::RGBA8888);
    item->setScaleX(place.scaleX);
    item->setScaleY(place.scaleY);
    item->setEnabled(!selected.empty());
    place.add(menu, item);
}

void LoadInputTextField(AnalyticFile& file, Node* node)
{
    const Place place(file);
    const std::string placeholder = file.GetString(Comma);
    skipFont(file);
    InputTextField* field =
        InputTextField::textFieldWithPlaceHolder(placeholder, "Arial", int(file.GetFloat(Comma)));
    const Color3 color = readColor(file, Comma);
    const int limit = file.GetInt(Comma);
    // Any word but "no" hides the text, even an empty one.
    const bool password = file.GetString(Comma) != "no";
    const float x = file.GetFloat(Comma), y = file.GetFloat(Comma), width = file.GetFloat(Comma),
                height = file.GetFloat(LineEnd);
    // Comes after the last field is read, so that the next element starts on its own line even if
    // this one fails.
    if (!field) return;
    field->setColor(color);
    field->setLimitNum(limit);
    field->setIsPassWord(password);
    field->setDefaultRect({x, y, width, height});
    place.add(node, field);
}

void LoadLabelTTF(AnalyticFile& file, Node* node)
{
    const Place place(file);
    const std::string text = file.GetString(Comma);
    skipFont(file);
    Label* label = Label::create(text, "Arial", int(file.GetFloat(Comma)));
    const Color3 color = readColor(file, LineEnd);
    if (!label) return;
    label->setColor(color);
    place.add(node, label);
}
}

bool UIGLayer::LoadLayer(Node* node, const std::string& path)
{
    // The minimum keeps a path of fewer than two characters from wrapping below zero; it becomes
    // empty instead.
    std::string stored = path.substr(0, path.size() - std::min<std::size_t>(path.size(), 2));
    if (!Files::get().exists(stored)) return false;
    Load(node, Files::get().getText(stored));
    return true;
}

void UIGLayer::Load(Node* node, std::string_view text)
{
    AnalyticFile file(text);
    Menu* menu = nullptr;
    // Stops at the end of the text too, if the first line promises more elements than follow.
    for (int left = file.GetInt(LineEnd); left > 0 && !file.isAtEnd(); --left)
    {
        const int type = file.GetInt(Comma);
        if (type < MenuItemElement || type > LabelElement) continue;
        file.GetString(Comma);   // a name, which nobody needs
        if (type == InputElement)
            LoadInputTextField(file, node);
        else if (type == LabelElement)
            LoadLabelTTF(file, node);
        else
        {
            // Made for the first item, so a layout without items adds no menu.
            if (!menu) menu = put(node, Menu::create()).at(0, 0).tag(MenuTag);
            LoadMenuItem(file, menu);
        }
    }
}

UIMenuItem* UIGLayer::getItem(const Node* node, int tag)
{
    const Node* menu = node->getChildByTag(MenuTag);
    return menu ? dynamic_cast<UIMenuItem*>(menu->getChildByTag(tag)) : nullptr;
}
