/*
 * Loads animation files into ready nodes, one for each name, which getAnimation looks up. The
 * texture folder has to be set before loading, because it is put before the image names while the
 * file is read.
 */
#include "game/Effect/AnimationManager.h"

#include "common/Texts.h"
#include "engine/base/MessageBox.h"
#include "game/Effect/AnimationReader.h"
#include "game/Effect/EffectCopy.h"
#include "game/Effect/EffectTexts.h"

void AnimationManager::loadAnimateFromXml(const std::string& path)
{
    const XmlConfig file = AnimationReader::open(path);
    if (!file.getRoot()) return;
    EffectCopy::GetInstance()->AddTextureCacheFile(path, 0);

    // m_offset outlives this call, so a first animation without an offset takes the last one of
    // the file loaded before.
    const AnimationReader reader{m_textureFolder, AnimationReader::Events::OfEarlierFrames, true, &m_offset};
    for (const EffectAnim& animation : reader.readAll(file))
    {
        // The first animation of a name stays, even across files; a later one is reported and
        // dropped.
        if (!m_animations.contains(animation.name))
            m_animations[animation.name] = animation.createAnimation(true);
        else
            showNativeMessageBox(
                animation.name + text(EffectText::AnimationTwiceIn) + path +
                    text(EffectText::AnimationTwiceEnd),
                "config error");
    }
}

HighAnimation* AnimationManager::getAnimation(const std::string& name) const
{
    const auto found = m_animations.find(name);
    return found == m_animations.end() ? nullptr : found->second.get();
}
