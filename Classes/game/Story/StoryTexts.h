/*
 * Numbers the text that names a speaking player without a nickName.
 */
#pragma once

#include "common/Texts.h"

namespace StoryText
{
enum : int
{
    NamelessHero = 109,
};
}
