#pragma once

#include "engine/scene/Layer.h"

#include <deque>

class Label;
class Sprite;
struct BattleInit;
struct InitPK;
struct SceneInit;

// Hides a new scene while its people are made, one a frame, and then announces it on "GAME".
class LoadingProgress : public ColorLayer
{
public:
    enum ELoadType : int
    {
        Town,
        Copy,
        PK,
    };

    static LoadingProgress* create(const SceneInit& scene);
    static LoadingProgress* create(const BattleInit& battle);
    static LoadingProgress* create(const InitPK& fight);

    static bool isLoading() { return s_loadingCount < 1; }   // against its name: none is in a scene

private:
    static inline int s_loadingCount = 0;
};
