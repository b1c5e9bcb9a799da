#pragma once

#include "proto/InitSceneProto.fwd.h"
#include "sample/world/Players.h"

#include <optional>

class Connection;

// The players who come, walk and go in the hero's town. They are none of those in Players.h, and have dice of
// their own, so that no tour meets them where it doesn't look for them.
namespace sample
{
void gatherCrowd(proto::InitScene::InitScene& town);
void stirCrowd(Connection& client);   // for as long as the scene lasts

std::optional<OtherPlayer> findStroller(int id);   // wherever he is now
std::optional<OtherPlayer>
findStroller(const std::string& name);   // of those who have been seen in this town
}
