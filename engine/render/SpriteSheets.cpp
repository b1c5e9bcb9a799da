/*
 * Reads sheets of named frames from XML property lists and counts how often each sheet is loaded.
 * `load` finds or adds the sheet and, when it has no frames, lets `read` load the picture and walk
 * the nested dictionaries; `remove` counts down and erases the sheet at 0. Lookups go through the
 * sheets in the order they were added. `cutOut` renders a frame into a texture of its own.
 */
#include "engine/render/SpriteSheets.h"

#include "engine/base/Log.h"
#include "engine/files/Files.h"
#include "engine/render/TextureCache.h"
#include "engine/scene/RenderTarget.h"
#include "engine/scene/Sprite.h"

#include <libxml/parser.h>

#include <charconv>

namespace
{
// Joins the text of all children, as the parser may split it over several nodes. Null gives an
// empty text, which lets `numbersOf` take a missing value.
std::string textOf(const xmlNode* element)
{
    std::string text;
    for (const xmlNode* part = element ? element->children : nullptr; part; part = part->next)
        if (part->content) text += reinterpret_cast<const char*>(part->content);
    return text;
}

bool isCalled(const xmlNode* element, const char* name)
{
    return xmlStrEqual(element->name, reinterpret_cast<const xmlChar*>(name));
}

// A <dict>: elements in pairs, a <key> and its value.
class Dictionary
{
public:
    explicit Dictionary(const xmlNode* dict)
    {
        std::string key;
        for (const xmlNode* element = dict ? dict->children : nullptr; element; element = element->next)
        {
            if (element->type != XML_ELEMENT_NODE) continue;
            if (isCalled(element, "key"))
                key = textOf(element);
            else
                m_values[key] = element;
        }
    }

    // Null when there is none. The second name is the one that newer sheets use.
    const xmlNode* get(const char* key, const char* newerKey = "") const
    {
        // The older name wins where a dictionary has both.
        for (const char* name : {key, newerKey})
            if (auto found = m_values.find(name); found != m_values.end()) return found->second;
        return nullptr;
    }
    auto begin() const { return m_values.begin(); }
    auto end() const { return m_values.end(); }

private:
    // The nodes belong to the XML document, so a Dictionary is of use only while that lives.
    std::map<std::string, const xmlNode*> m_values;
};

// The numbers of a text like "{{2,4},{30,16}}"; 0 for those that it lacks.
std::array<float, 4> numbersOf(const xmlNode* element)
{
    std::array<float, 4> numbers{};
    const std::string text = textOf(element);
    const char* at = text.c_str();
    for (float& number : numbers)
    {
        // Skips braces and commas up to the next number; `from_chars` then stops right behind it.
        // At the end of the text it reads nothing, and the number keeps its 0.
        at += std::strcspn(at, "-0123456789");
        at = std::from_chars(at, text.c_str() + text.size(), number).ptr;
    }
    return numbers;
}

SpriteFrame* readFrame(Texture* texture, const Dictionary& values)
{
    auto [x, y, width, height] = numbersOf(values.get("frame", "textureRect"));
    // The texture must not be null, or there would be no frame to fill in; `read` checks it
    // beforehand.
    SpriteFrame* frame = SpriteFrame::create(texture, {x, y, width, height});
    const xmlNode* rotated = values.get("rotated", "textureRotated");
    frame->rotated = rotated && isCalled(rotated, "true");
    // The sheet gives the upright size, while `rect` holds the part as it lies in the picture: a
    // turned 30 x 16 becomes 16 x 30. originalSize was set from the upright size before, and stays
    // so if the sheet names no other.
    if (frame->rotated) std::swap(frame->rect.width, frame->rect.height);
    auto offset = numbersOf(values.get("offset", "spriteOffset"));
    frame->offset = {offset[0], offset[1]};
    if (const xmlNode* size = values.get("sourceSize", "spriteSourceSize"))
        frame->originalSize = {numbersOf(size)[0], numbersOf(size)[1]};
    return frame;
}
}

SpriteSheets& SpriteSheets::get()
{
    static auto& sheets = *new SpriteSheets;
    return sheets;
}

std::vector<SpriteSheets::Sheet>::iterator SpriteSheets::findSheet(const std::string& name)
{
    return std::find_if(m_sheets.begin(), m_sheets.end(), [&](auto& sheet) { return sheet.name == name; });
}

void SpriteSheets::load(const std::string& sheet)
{
    // "ui.plist" becomes "ui.png". Without a dot `rfind` gives npos, and the whole name is kept.
    load(sheet, sheet.substr(0, sheet.rfind('.')) + ".png");
}

void SpriteSheets::load(const std::string& name, const std::string& picture)
{
    auto sheet = findSheet(name);
    if (sheet == m_sheets.end()) sheet = m_sheets.insert(sheet, {name});
    // Counted even if reading fails, so that each `load` is matched by one `remove`.
    ++sheet->loads;
    // Frames are also missing after a failed read, so the next `load` tries again.
    if (sheet->frames.empty()) sheet->frames = read(name, picture);
}

SpriteSheets::Frames SpriteSheets::read(const std::string& sheet, const std::string& picture)
{
    Frames frames;
    Texture* texture = TextureCache::get().load(picture);
    if (!texture) return frames;

    std::string text = Files::get().getText(sheet);
    // Null when the text cannot be parsed; the frames then stay empty, which is logged below.
    // XML_PARSE_NONET keeps the parser off the network.
    std::unique_ptr<xmlDoc, void (*)(xmlDoc*)> document(
        xmlReadMemory(
            text.data(), int(text.size()), nullptr, nullptr,
            XML_PARSE_NOERROR | XML_PARSE_NOWARNING | XML_PARSE_NONET),
        xmlFreeDoc);
    const xmlNode* root = document ? xmlDocGetRootElement(document.get()) : nullptr;
    // Children of the root that hold no frames, such as white space, add nothing. The inner
    // Dictionary is gone before the loop runs, but the node it returned lives on in the document.
    for (const xmlNode* dict = root ? root->children : nullptr; dict; dict = dict->next)
        for (auto& [name, values] : Dictionary(Dictionary(dict).get("frames")))
            frames[name] = readFrame(texture, Dictionary(values));
    if (frames.empty()) logLine("%s is no sheet of frames", sheet.c_str());
    return frames;
}

void SpriteSheets::remove(const std::string& name)
{
    auto sheet = findSheet(name);
    // An unknown name is ignored. The frames stay until every `load` has been matched.
    if (sheet == m_sheets.end() || --sheet->loads > 0) return;
    // Drops the textures that `cutOut` made of its frames: another sheet's may differ.
    for (const auto& [frame, part] : sheet->frames)
        if (TextureCache::get().find(frame) && !Files::get().exists(frame)) TextureCache::get().remove(frame);
    m_sheets.erase(sheet);
}

void SpriteSheets::removeAllFrames()
{
    // A frame that is referenced elsewhere lives on; only this class lets go of it.
    for (Sheet& sheet : m_sheets) sheet.frames.clear();
}

SpriteFrame* SpriteSheets::need(const std::string& frame) const
{
    SpriteFrame* found = find(frame);
    // A frame made from a file is not kept here, so each call makes a new one.
    return found ? found : SpriteFrame::create(frame);
}

Texture* SpriteSheets::cutOut(const std::string& frame) const
{
    Sprite* part = Sprite::createWithFrame(find(frame));
    if (!part) return nullptr;
    const auto [width, height] = part->getContentSize();
    RenderTarget* target = RenderTarget::create(int(width), int(height));
    if (!target) return nullptr;
    // The target is just as large as the sprite, so the sprite's lower left corner has to lie at
    // the origin.
    part->setAnchorPoint({0, 0});
    target->draw(part);
    return target->getTexture();
}

SpriteFrame* SpriteSheets::find(const std::string& frame) const
{
    for (const Sheet& sheet : m_sheets)
        if (auto found = sheet.frames.find(frame); found != sheet.frames.end()) return found->second;
    return nullptr;
}

std::string SpriteSheets::nameOf(const Texture* texture, const Rect& rect) const
{
    // Goes through the frames one by one, so it is slower than `find`. If several names in a sheet
    // share a part, the hash map's order decides which is returned.
    for (const Sheet& sheet : m_sheets)
        for (const auto& [name, frame] : sheet.frames)
            if (frame->texture.get() == texture && frame->rect == rect) return name;
    return "";
}
