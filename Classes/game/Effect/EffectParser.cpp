/*
 * Loads the animations of both effect folders when the shared instance is first asked for, and
 * answers lookups from memory after that.
 */
#include "game/Effect/EffectParser.h"

#include "game/Effect/AnimationReader.h"

EffectParser* EffectParser::getInstance()
{
    static auto& instance = *new EffectParser;
    return &instance;
}

EffectParser::EffectParser()
{
    _loadEffectXml("Effect/Skill/");
    _loadEffectXml("Effect/UI/");
}

const EffectData* EffectParser::FindXmlData(const std::string& path) const
{
    return m_files.find(path);
}

const EffectAnim* EffectParser::FindHighAnimation(const std::string& path, const std::string& name) const
{
    return m_files.find(path, name);
}

void EffectParser::_loadEffectXml(const std::string& folder)
{
    const AnimationReader reader{folder + "material/"};
    for (const AnimatorEntry& entry : readAnimatorIndex(folder + "avatar.xml"))
    {
        // This full path is the key, so a lookup must name folder and "config/" too, as in
        // "Effect/Skill/config/" plus the file.
        const std::string path = folder + "config/" + entry.file;
        m_files.set(path, reader.readAll(AnimationReader::open(path)));
    }
}
