// What most tests include, compiled once.
#pragma once

#include "tools/precompiled/Game.h"

#include <gmock/gmock.h>
#include <gtest/gtest.h>
