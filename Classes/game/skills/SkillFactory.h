#pragma once

class Actor;
class Avatar;
class BaseSkill;
struct SkillInfo;

// Makes the object that casts a skill.
class SkillFactory
{
public:
    static SkillFactory* getInstance();

    // The pool lets it go unless it is kept. Null for a world boss's skill that has no class of its own.
    BaseSkill* create(const SkillInfo* info, Actor* caster, Avatar* avatar);
};
