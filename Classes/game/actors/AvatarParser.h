#pragma once

#include "game/actors/AvatarData.h"

// A set of models, all read when it is first asked for: an index, and an animator file for each model.
class AvatarParser
{
public:
    // A set is known by its index alone: the folders count at the first request only.
    static AvatarParser* getInstance(
        const std::string& indexPath, const std::string& animatorFolder, const std::string& imageFolder);
    static AvatarParser* getSceneModels();
    static AvatarParser* getPanelModels();

    AvatarParser(
        const std::string& indexPath, const std::string& animatorFolder, const std::string& imageFolder);

    // Adds the animations of all parts to the figure; the last part decides its measures. An id of 0 stands
    // for no part. One that the set lacks opens a message box, but only once: a whole crowd may wear it.
    void parseAvatar(const std::vector<int>& partIds, AvatarData& figure) const;

    const std::map<int, AvatarData>& getModels() const { return m_models; }

private:
    std::map<int, AvatarData> m_models;
    mutable std::set<int> m_reported;
};
