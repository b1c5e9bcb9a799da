// What most sources above the engine include, compiled once.
#pragma once

#include "tools/precompiled/Engine.h"

#include "common/MessageSystem.h"
#include "engine/actions/Actions.h"
#include "engine/scene/Layer.h"
#include "engine/scene/NineSlice.h"
#include "engine/scene/Sprite.h"
#include "engine/text/Label.h"

#include <google/protobuf/extension_set.h>
#include <google/protobuf/message.h>
#include <google/protobuf/repeated_field.h>

#include <deque>
#include <variant>
