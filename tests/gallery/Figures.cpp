/*
 * Shows every assembled avatar with its animations, and every effect that can play without a map,
 * on two pages. Both gather their data first and hand it to an Album, which keeps one sheet alive
 * at a time and calls a fill function to populate it and to name it. Figures get one sheet each
 * and effects are cut into groups of eighteen. The fill lambdas hold copies of the gathered lists,
 * because the album goes on calling them long after the page function has returned.
 */
#include "engine/scene/Layer.h"
#include "engine/text/Label.h"
#include "engine/widgets/Menu.h"
#include "game/Effect/EffectInfo.h"
#include "game/actors/Avatar.h"
#include "game/actors/AvatarParser.h"
#include "tests/gallery/Gallery.h"
#include "ui/widgets/Effects.h"
#include "ui/widgets/texts/Caption.h"

#include <span>

namespace
{
// Sheets on a meadow, through which one steps back and forth.
class Album : public Node
{
public:
    using Fill = std::function<std::string(Node* sheet, int index)>;   // answers the sheet's title

    // The count must be above zero, since show divides by it. show(0) comes last because it needs
    // the title label and the fill function.
    Album(int count, Fill fill) : m_count(count), m_fill(std::move(fill))
    {
        put(this, ColorLayer::create(Color3{74, 92, 66}, 960, 550)).at(0, 50);
        m_title = put(this, Label::create("", "Arial", 22)).at(480, 25);
        Menu* menu = put(this, Menu::create()).at(0, 0);
        put(menu, MenuItem::createText("Back", {this, [this] { show(m_index - 1); }})).at(80, 25);
        put(menu, MenuItem::createText("Next", {this, [this] { show(m_index + 1); }})).at(880, 25);
        show(0);
    }

private:
    void show(int index)
    {
        if (m_sheet) m_sheet->removeFromParent();
        m_sheet = put(this, Node::create());
        // Adding the count before the remainder lets both ends wrap. With 5 sheets, Back from 0
        // gives (-1 + 5) % 5 = 4, and Next from 4 gives (5 + 5) % 5 = 0.
        m_index = (index + m_count) % m_count;
        m_title->setText(m_fill(m_sheet, m_index));
    }

    const int m_count;
    const Fill m_fill;
    int m_index = 0;
    Label* m_title;
    Node* m_sheet = nullptr;
};

// parts[0] is the body, from which showFigure takes the animations and the height; weapons follow
// it. The ids are valid in the given set of models, so the two must be kept together.
struct Figure
{
    AvatarParser* models;
    std::vector<int> parts;
};

class ShownAvatar : public Avatar
{
public:
    explicit ShownAvatar(const Figure& figure) { assemble(figure.models, figure.parts); }
};

std::vector<Figure> allFigures()
{
    std::vector<Figure> figures;
    for (AvatarParser* models : {AvatarParser::getSceneModels(), AvatarParser::getPanelModels()})
        for (const auto& [id, model] : models->getModels())
        {
            // Ids ending in 105 or 205 join the figure begun last: 21104 followed by 21105 gives
            // one figure with both parts. This relies on the models coming in an order where each
            // body directly precedes its weapon, and on the first id being a body, as back() needs
            // a figure to exist.
            const bool isWeapon = id % 1000 == 105 || id % 1000 == 205;   // of the body before it
            if (!isWeapon) figures.push_back({models, {}});
            figures.back().parts.push_back(id);
        }
    return figures;
}

std::string showFigure(Node* sheet, const Figure& figure)
{
    const AvatarData& model = figure.models->getModels().at(figure.parts[0]);
    const int count = int(model.animations.size());
    // Columns are rounded up so that every animation gets a cell. 14 animations give 4 rows and
    // (14 + 3) / 4 = 4 columns, hence cells of 240 x 137.5.
    const int rows = count > 12 ? 4 : count > 4 ? 2 : 1, columns = (count + rows - 1) / rows;
    const Size cell{960.f / columns, 550.f / rows};
    // Figures are shrunk to fit but never enlarged. In a cell 137.5 high, a body of 187 gets 93.5
    // / 187 = 0.5; the remaining third of the height is left for the caption and for movement.
    const float scale =
        std::min({1.f, cell.height * 0.68f / model.bodyHeight, cell.width / model.bodyHeight});
    for (int i = 0; i < count; ++i)
    {
        const auto type = Avatar::EAnimType(model.animations[i].type);
        const auto facing = Avatar::EDirection(model.animations[i].direction);
        // Rows count from the top, and the feet stand 25 points above the lower edge of their
        // cell, which leaves room for the caption. With a single row that is 625 - 550 = 75.
        const Point feet{(i % columns + 0.5f) * cell.width, 625 - (i / columns + 1) * cell.height};
        Avatar* avatar = put(sheet, created(new ShownAvatar(figure))).at(feet).scale(scale);
        avatar->loadAnimation(type, true);
        // The caption depends on the animation having started, so a cell without one marks an
        // animation that could not be played.
        if (avatar->playAnimate(type, facing))
            caption(sheet, "type " + std::to_string(type) + ", facing " + std::to_string(facing), 14)
                .at(feet.x, feet.y - 12);
    }
    return "Model " + std::to_string(figure.parts[0]) + ": " + std::to_string(count) + " animations";
}

// Plays an effect again and again.
class EffectLoop : public Node
{
public:
    explicit EffectLoop(int id) : m_id(id) { schedule(&EffectLoop::play, 0.2f); }

    // A child means that the effect is still running, so the timer may call this as often as it
    // likes without stacking copies. It answers false when there is no child and none could be
    // put.
    bool play() { return getChildrenCount() > 0 || putEffect(this, m_id, {}); }

private:
    const int m_id;
};

constexpr int EffectColumns = 6, EffectsOnSheet = 18;

// The ids must not be empty, as the title reads the first and the last. Effect 7 of a sheet,
// counted from 0, stands in column 1 of row 1, at 240, 300.
std::string showEffects(Node* sheet, std::span<const int> ids)
{
    for (int i = 0; i < int(ids.size()); ++i)
    {
        const Point place{80.f + i % EffectColumns * 160, 480.f - i / EffectColumns * 180};
        EffectLoop* loop = put(sheet, created(new EffectLoop(ids[i]))).at(place).scale(0.5f);
        // Playing at once, ahead of the timer, starts the effect without delay and also tells
        // whether it exists.
        caption(sheet, std::to_string(ids[i]) + (loop->play() ? "" : " is missing"), 14)
            .at(place.x, place.y - 55);
    }
    return "Effects " + std::to_string(ids.front()) + " to " + std::to_string(ids.back());
}

std::vector<int> allEffects()
{
    std::unordered_map<int, EffectInfo> infos;
    readEffectInfos("Effect/Effect.xml", infos);
    std::vector<int> ids;
    for (const auto& [id, info] : infos)
        if (info.type != EffectType::Emitter) ids.push_back(id);   // which need a map
    // The map has no dependable order. Sorting keeps the sheets the same from run to run and makes
    // "from first to last" in their titles true.
    std::ranges::sort(ids);
    return ids;
}

GalleryPage figures("figures", [](Node* page) {
    const std::vector<Figure> all = allFigures();
    put(page, created(new Album(
                  int(all.size()), [all](Node* sheet, int index) { return showFigure(sheet, all[index]); })));
});

GalleryPage effects("light and magic", [](Node* page) {
    const std::vector<int> ids = allEffects();
    // Rounded up, so that a partly filled sheet counts: 40 effects give 57 / 18 = 3 sheets. The
    // last one starts at 36 and shows the 4 that are left, which is why the length is cut to the
    // rest below.
    const int sheets = (int(ids.size()) + EffectsOnSheet - 1) / EffectsOnSheet;
    put(page, created(new Album(sheets, [ids](Node* sheet, int index) {
            const auto rest = std::span(ids).subspan(index * EffectsOnSheet);
            return showEffects(sheet, rest.first(std::min<std::size_t>(rest.size(), EffectsOnSheet)));
        })));
});
}
