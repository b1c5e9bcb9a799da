// What most sources of the sample's servers include, compiled once.
#pragma once

#include "tools/precompiled/Engine.h"

#include "proto/GetPlayerItemProto.pb.h"
#include "proto/GetPlayerSettingProto.pb.h"
#include "proto/PlayerBase.pb.h"

#include <deque>
#include <variant>
