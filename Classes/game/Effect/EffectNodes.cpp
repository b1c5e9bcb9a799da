/*
 * Builds the effects that can be seen: a single picture, an animation, and an emitter. The first
 * two create the node that shows them in init, while the emitter counts time in its tick and puts
 * animations on the map. Each of these carries the emitter's id, by which placeParticle decides
 * whether it appears at its place in the pattern or flies in as a meteor. A meteor that lands may
 * leave further effects behind and then removes itself.
 */
#include "game/Effect/EffectNodes.h"

#include "common/nodes/NodeEffects.h"
#include "common/nodes/Vector2D.h"
#include "engine/actions/Actions.h"
#include "game/Effect/EffectAttribute.h"
#include "game/Effect/EffectCopy.h"
#include "game/Effect/EffectFactory.h"
#include "game/Effect/EffectIds.h"
#include "game/Effect/HighAnimation.h"
#include "game/actors/Actor.h"
#include "game/scene/Map.h"

namespace
{
void follow(const Effect* source, EffectChildType type, int id, int z)
{
    putEffectOnMap(type, id, source->getPosition(), z, source->GetActor(), source->GetSkill());
}

// Runs when the flight is over. Without a skill the meteor only vanishes. RemoveOwen comes last
// because the effects that follow copy the meteor's position, actor and skill.
void JYMoveCallBack(Effect* meteor)
{
    const bool isLeft = meteor->getEffectId() == EffectId::MeteorsL;
    if (meteor->GetSkill())
    {
        const int blast = isLeft ? EffectId::MeteorBlastL : EffectId::MeteorBlastR;
        follow(meteor, EffectAboveTarget, blast, meteor->getZOrder() - 1);
        follow(meteor, EffectOnFloor, isLeft ? EffectId::MeteorFloorL : EffectId::MeteorFloorR, 0);
    }
    meteor->RemoveOwen();
}

// It starts behind the emitter and comes down in front of it; `side` is -1 towards the left.
void throwMeteor(Effect* meteor, Point emitter, Point offset, float side)
{
    // With side 1 and no offset, the meteor starts 250 to the left of the emitter and lands 150 to
    // its right and 250 below. The flight takes 0.1 s, however long it is.
    const Point flight = offset + Point{400 * side, -250};
    meteor->setPosition(emitter - Point{250 * side, 0});
    meteor->setRotation(-radianToAngle(signedAngle({side, 0}, flight)));
    meteor->runAction(
        act::sequence({act::moveBy(0.1f, flight), act::call(meteor, [meteor] { JYMoveCallBack(meteor); })}));
}

void placeParticle(Effect* particle, Point emitter, Point offset)
{
    const int id = particle->getEffectId();
    if (id == EffectId::MeteorsL || id == EffectId::MeteorsR)
        return throwMeteor(particle, emitter, offset, id == EffectId::MeteorsL ? -1 : 1);

    // The position must be set before the floor effect is made, which copies it.
    particle->setPosition(emitter + offset + Point{id == EffectId::ArrowRainL ? 50.f : 0.f, 0});
    if (id == EffectId::ArrowRainL) follow(particle, EffectOnFloor, EffectId::ArrowRainFloorL, -1);
    if (id == EffectId::ArrowRainR) follow(particle, EffectOnFloor, EffectId::ArrowRainFloorR, -1);
}
}

EffectTextures* EffectTextures::create(const Setup& setup, const std::string& imageFile)
{
    return created(new EffectTextures(setup), imageFile);
}

bool EffectTextures::init(const std::string& imageFile)
{
    // Without a skill, a missing picture makes init fail, as nothing would be left of the effect.
    Sprite* picture = imageFile.empty() ? nullptr : Sprite::create(imageFile);
    if (!picture && GetSkill()) picture = Sprite::create();   // it flies and hurts all the same
    m_sprite = put(this, picture).tag(PictureTag);
    if (m_sprite) setContentSize(m_sprite->getContentSize());
    return m_sprite;
}

EffectXML*
EffectXML::create(const Setup& setup, const std::string& xmlPath, const std::string& name, bool loop)
{
    return created(new EffectXML(setup), xmlPath, name, loop);
}

bool EffectXML::init(const std::string& xmlPath, const std::string& name, bool loop)
{
    HighAnimation* look = EffectCopy::GetInstance()->CreateHighAnimation(xmlPath, name);
    if (!look && GetSkill())   // it flies and hurts all the same
    {
        look = HighAnimation::create();
        // One blank frame gives the animation something to play through. With no frame at all,
        // HighAnimation::update would return at once and the animation would never stop playing.
        look->addFrameByFile("", 0.1f, {}, 0);
    }
    m_animation = put(this, look).scale(Enlargement).tag(PictureTag);
    if (!m_animation) return false;
    m_animation->setLoop(loop);
    setContentSize(m_animation->getFrameSize());
    return true;
}

void EffectXML::setEffectPlaySpeed(float speed)
{
    Effect::setEffectPlaySpeed(speed);
    m_animation->setPlaySpeed(speed);
}

Sprite* EffectXML::getSprite() const
{
    return m_animation->getSprite();
}

// The effect ends when its animation stops, so a looping one stays until something else removes
// it. Otherwise the content size follows the current frame.
void EffectXML::tick(float)
{
    if (!m_animation->isPlaying())
        RemoveOwen();
    else if (const Size size = m_animation->getFrameSize(); size != getContentSize())
        setContentSize(size);
}

EffectXMLParticle* EffectXMLParticle::create(const Setup& setup, const EffectInfo& info)
{
    // The constructor divides by the interval, so zero has to be refused before it runs.
    return info.spacetime > 0 ? created(new EffectXMLParticle(setup, info)) : nullptr;
}

// The rings are counted so that the last particle lies no further out than the radius: 1000 ms at
// 100 ms make 10 particles, one in the middle and nine on (10 - 1) / 4 + 1 = 3 rings. A time of 0
// still gives 1, so getPatternOffset never divides by zero.
EffectXMLParticle::EffectXMLParticle(const Setup& setup, const EffectInfo& info)
    : Effect(setup),
      m_xmlPath(info.xml),
      m_name(info.filename),
      m_loop(info.loop),
      m_interval(info.spacetime),
      m_radius(info.radius),
      m_rings((std::max(info.time, 0) / info.spacetime - 1) / 4 + 1),
      m_remaining(info.time)
{}

// The first particle comes after one full interval. A tick makes one at most and keeps the rest of
// the time in the timer, so that later ticks catch up after a long frame.
void EffectXMLParticle::tick(float seconds)
{
    if (m_remaining <= 0) return RemoveOwen();
    if ((m_timer += wholeMilliseconds(seconds)) < m_interval) return;
    m_timer -= m_interval;
    m_remaining -= m_interval;
    if (Map* map = Map::getRunningInstance()) CreateXmlParticle(map);
}

// The middle first, then ring by ring: left, up, right, down. On the ground, depth shows half as long.
Point EffectXMLParticle::getPatternOffset(int index) const
{
    // With a radius of 200 and two rings, index 1 lies at (-100, 0), index 2 at (0, 50) and index
    // 5 at (-200, 0).
    constexpr Point Arms[] = {{-1, 0}, {0, 0.5f}, {1, 0}, {0, -0.5f}};
    if (index == 0) return {};
    const int ring = (index - 1) / 4 + 1;
    return Arms[(index - 1) % 4] * (float(m_radius) * ring / m_rings);
}

void EffectXMLParticle::CreateXmlParticle(Map* map)
{
    // The index moves on even if the particle cannot be made, which leaves a gap and does not
    // shift the pattern.
    const Point offset = getPatternOffset(m_emitted++);
    // The lower a particle lies on the map, the greater its z, so it covers those further up.
    const int z = int(map->getMapHeight() - (getPositionY() + offset.y + 1));
    const Setup setup{getChildType(), GetActor(), GetSkill(), getEffectId(), z};
    Effect* particle = EffectXML::create(setup, m_xmlPath, m_name, m_loop);
    if (!particle) return;
    map->addChild(particle, z);
    particle->Active();
    placeParticle(particle, getPosition(), offset);

    // The count has gone up already, so 1 means the first particle: the map shakes once for each
    // emitter, and only when the local player is the caster.
    if (m_emitted == 1 && GetActor() && GetActor()->isLocalPlayer() && map->getParent())
        runEffect_ShakeY(map->getParent(), 50, 0.7f, 10);
}
