#pragma once

#include "engine/base/Geometry.h"

class Actor;
class BaseSkill;
class Node;

// Where an effect is put, on which its z-order depends.
enum EffectChildType
{
    EffectOnWindow,   // or on a scene: the z-order of its definition
};

// Puts effects on the screen, by their numbers.
class EffectFactory
{
public:
    static EffectFactory* GetInstance();

    // Null when there is no such effect, or its pictures are missing.
    Node* CreateEffect(
        EffectChildType type, Node* parent, int effectId, Point position, int z = 0, Actor* owner = nullptr,
        BaseSkill* skill = nullptr);
};
