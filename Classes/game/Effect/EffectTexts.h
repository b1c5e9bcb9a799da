/*
 * Names the numbers of messages about animations and avatars, as plain ints.
 */
#pragma once

namespace EffectText
{
enum : int
{
    AnimationTwiceIn = 43,
    AnimationTwiceEnd = 44,
    AvatarLoaded = 45,
    NoModel = 46,
    NoModelEnd = 47,
    FileMissing = 79,
    FileProblem = 80,
    FileEmpty = 81,
    NoAnimationList = 82,
    NotPreloaded = 83,
};
}
