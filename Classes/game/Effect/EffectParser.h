#pragma once

#include "game/Effect/AnimationFile.h"

// The animations of all effects that the two indexes list, read once so that a fight reads no file.
class EffectParser
{
public:
    static EffectParser* getInstance();
    EffectParser();

    const EffectData* FindXmlData(const std::string& path) const;   // unused
    const EffectAnim* FindHighAnimation(const std::string& path, const std::string& name) const;

private:
    void _loadEffectXml(const std::string& folder);

    EffectFiles m_files;
};
