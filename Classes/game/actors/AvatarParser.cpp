/*
 * Reads models from XML and joins them into figures. Constructing a set reads its index and the
 * animator file of each entry, so that parseAvatar works from memory: it looks up each part and
 * appends copies of its animations to the figure. The part's position in the id list becomes the z
 * of its frames. Sets live in one map, keyed by the index path.
 */
#include "game/actors/AvatarParser.h"

#include "common/Texts.h"
#include "common/text/ToFloat.h"
#include "common/text/ToInt.h"
#include "game/Effect/AnimationReader.h"
#include "game/Effect/EffectTexts.h"
#include "ui/widgets/notices/MsgBox.h"

namespace
{
constexpr int UsualHurtRadius = 30, UsualBodyHeight = 180;

void readAnimation(const xmlNode* element, const AnimationReader& reader, Animation_G& animation)
{
    reader.read(element, animation);
    readAttributes(element, "direction", animation.direction);
    // The attributes count by position: the first two are x and y. A point with fewer is left out.
    for (const xmlNode* point : childrenOf(element, "point"))
        if (const auto values = attributeValuesOf(point); values.size() >= 2)
            animation.points.push_back({{ToFloat(values[0]), ToFloat(values[1])}, textOf(point)});
}

AvatarData readModel(const std::string& path, const AnimationReader& reader)
{
    const XmlConfig file(path, nullptr);
    if (!file.getRoot()) return {};
    int hurtRadius = UsualHurtRadius, bodyHeight = UsualBodyHeight;
    float scaleDes = 1;
    readAttributes(file.getRoot(), FIELDS(hurtRadius, bodyHeight, scaleDes));
    // scaleDes is a divisor: 2 gives a scale of 0.5. 0 can't be divided by and counts as 1.
    AvatarData model{float(hurtRadius), float(bodyHeight), scaleDes != 0 ? 1 / scaleDes : 1, {}};

    for (const xmlNode* animator : childrenOf(file.getRoot(), "animator"))
    {
        const auto values = attributeValuesOf(animator);
        // The first attribute, whatever its name, is the type. An animator without one is skipped
        // with all its animations.
        if (values.empty()) continue;
        for (const xmlNode* element : childrenOf(animator))
        {
            Animation_G& animation = model.animations.emplace_back();
            animation.type = ToInt(values[0]);
            animation.source = path;
            readAnimation(element, reader, animation);
        }
    }
    return model;
}

void addPart(const AvatarData& model, int index, AvatarData& figure)
{
    // Only the copy in the figure is changed, as the model is shared. For the ids 5, 0, 7 the last
    // part gets z 2: an absent part still uses up its index.
    for (const Animation_G& animation : model.animations)
        for (EffectFrame& frame : figure.animations.emplace_back(animation).frames) frame.z = index;
    const bool hasMeasures = model.hurtRadius != 0 || model.bodyHeight != 0;
    figure.hurtRadius = hasMeasures ? model.hurtRadius : UsualHurtRadius;
    figure.bodyHeight = hasMeasures ? model.bodyHeight : UsualBodyHeight;
}
}

AvatarParser* AvatarParser::getInstance(
    const std::string& indexPath, const std::string& animatorFolder, const std::string& imageFolder)
{
    // Never destroyed, and a map doesn't move its entries, so the pointers handed out stay valid.
    static auto& sets = *new std::map<std::string, AvatarParser>;
    return &sets.try_emplace(indexPath, indexPath, animatorFolder, imageFolder).first->second;
}

AvatarParser* AvatarParser::getSceneModels()
{
    return getInstance("AvatarModel/avatar.xml", "AvatarModel/config/", "AvatarModel/material/");
}

AvatarParser* AvatarParser::getPanelModels()
{
    return getInstance("CharacterModel/avatar.xml", "CharacterModel/config/", "CharacterModel/material/");
}

AvatarParser::AvatarParser(
    const std::string& indexPath, const std::string& animatorFolder, const std::string& imageFolder)
{
    const AnimationReader reader{imageFolder, AnimationReader::Events::All};
    for (const AnimatorEntry& entry : readAnimatorIndex(indexPath))
        m_models[entry.id] = readModel(animatorFolder + entry.file, reader);
}

void AvatarParser::parseAvatar(const std::vector<int>& partIds, AvatarData& figure) const
{
    for (std::size_t index = 0; index < partIds.size(); ++index)
    {
        const int id = partIds[index];
        if (const auto model = m_models.find(id); model != m_models.end())
            addPart(model->second, int(index), figure);
        else if (id != 0 && m_reported.insert(id).second)
            showNotice(text(EffectText::NoModel) + std::to_string(id) + text(EffectText::NoModelEnd));
    }
}
