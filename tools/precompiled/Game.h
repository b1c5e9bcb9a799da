// What most sources above the engine include, compiled once. Every source pays anew for the templates that
// are used here, so protobuf, which only one in seven needs, stays out.
#pragma once

#include "tools/precompiled/Engine.h"

#include "common/MessageSystem.h"
#include "engine/actions/Actions.h"
#include "engine/scene/Layer.h"
#include "engine/scene/NineSlice.h"
#include "engine/scene/Sprite.h"
#include "engine/text/Label.h"

#include <deque>
#include <variant>
