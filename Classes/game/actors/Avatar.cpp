/*
 * Builds an animated figure from the records of its models and plays the parts of one type and
 * facing in step. Assembling only reads the records; loadAnimation makes parts of them, and
 * playAnimate puts the current ones into the scene as children. Pictures are loaded during the
 * build or, for an asynchronous figure, after it enters the scene. Their load state goes from
 * NotRequested through Loading and Arrived to InPlace, and update takes the last step. New
 * animations, clearing the textures or leaving while they load set it back, and late answers are
 * then ignored.
 */
#include "game/actors/Avatar.h"

#include "common/Texts.h"
#include "engine/base/Clock.h"
#include "engine/render/TextureCache.h"
#include "game/Effect/EffectCopy.h"
#include "game/Effect/EffectFactory.h"
#include "game/Effect/EffectTexts.h"
#include "game/actors/AvatarParser.h"

#include <cmath>

Avatar* Avatar::create(const std::vector<int>& partIds)
{
    Avatar* avatar = created(new Avatar);
    avatar->assemble(AvatarParser::getSceneModels(), partIds);
    return avatar;
}

Avatar* Avatar::createWithAsynch(const std::vector<int>& partIds, const Handler<>& onLoaded, bool shadow)
{
    Avatar* avatar = create(partIds);
    // Still in time, since assembling touches no pictures. It has to be set before the first
    // loadAnimation, which would otherwise load them at once.
    avatar->m_asynch = true;
    avatar->m_onLoaded = onLoaded;
    avatar->m_hasShadow = shadow;
    return avatar;
}

Avatar::Avatar() : m_shadow(put(this, Sprite::create("shawd_body.png")).anchor(0.5f, 0.1f).visible(false)) {}

Avatar::~Avatar()
{
    // Before the parts go, who take their textures out of the cache if nobody else has them.
    m_arrived.clear();
}

void Avatar::assemble(AvatarParser* models, const std::vector<int>& partIds)
{
    m_data.animations.clear();
    models->parseAvatar(partIds, m_data);
}

void Avatar::loadAnimation(EAnimType type, bool loop)
{
    for (Animation_G& record : m_data.animations)
        if (record.type == type && !record.built) build(record, loop);
}

void Avatar::build(Animation_G& record, bool loop)
{
    // Set even for a record whose facing is refused below, so that it isn't tried again.
    record.built = true;
    // The facing is an index into an array of 8, so -1 or 8 would fall outside it.
    if (record.direction < 0 || record.direction >= Facings) return;

    const std::vector<std::string> images = record.getImages();
    // The synchronous way: the pictures are put into the cache before the part is made.
    if (!m_asynch) EffectCopy::GetInstance()->AddTextureCacheFileForArray(record.source, images);
    HighAnimation* part = record.createAnimation(!m_asynch);
    part->setRemoveTexture(true);
    part->setLoop(loop);
    if (m_hasShadow) part->setShadowSprite(m_shadow);
    for (const BindPoint& point : record.points) part->addBindPoint(point.position, point.name);
    addPart(part, record.type, record.direction);

    const std::string pack = packPathOf(record.source);
    // Keyed by picture, so one that several parts share is requested and counted once.
    for (const std::string& image : images) m_pictures[image] = pack;
    // In an asynchronous avatar, new pictures call for a new request, which covers the whole list.
    // Answers still on their way no longer find the state Loading, or belong to an older round,
    // and are dropped.
    m_loadState = m_asynch ? LoadState::NotRequested : LoadState::InPlace;
}

// All parts change their frames together, at the times of the first.
void Avatar::addPart(HighAnimation* part, int type, int direction)
{
    Parts& parts = m_animations[type][direction];
    if (!parts.empty())
        for (int frame = 0; frame < part->getFrameCount(); ++frame)
            part->setFrameTime(frame, parts.front()->getFrameTime(frame, frame));
    parts.push_back(part);
}

const Avatar::Parts& Avatar::partsOf(EAnimType type, EDirection direction) const
{
    // An empty list stands for whatever isn't loaded, so callers can loop without a test. The
    // lookup uses find because operator[] would add the type, and playAnimate would then take it
    // for loaded.
    static const Parts none;
    const auto facings = m_animations.find(type);
    return facings == m_animations.end() || direction < 0 || direction >= Facings
               ? none
               : facings->second[direction];
}

Avatar::Parts Avatar::allParts() const
{
    Parts all;
    for (const auto& [type, facings] : m_animations)
        for (const Parts& parts : facings) all.insert(all.end(), parts.begin(), parts.end());
    return all;
}

HighAnimation* Avatar::getAnimation(EAnimType type, EDirection direction, unsigned part) const
{
    const Parts& parts = partsOf(type, direction);
    return part < parts.size() ? parts[part].get() : nullptr;
}

bool Avatar::playAnimate(EAnimType type, EDirection direction, int frame)
{
    // Must come before type and facing change, as currentParts goes by them; afterwards the old
    // parts would no longer be found and would stay in the scene.
    for (HighAnimation* part : currentParts())
    {
        part->removeBindEffect();
        part->removeFromParent();
    }
    m_type = type;
    m_direction = direction;
    // Each call gets its own number. When a frame event below starts another animation, the
    // numbers differ and this call stops, since the inner one has already removed these parts and
    // bound the effects to its own.
    const unsigned play = ++m_plays;
    if (type == NoAnimation || !m_animations.contains(type)) return false;

    const CallGuard guard(this);
    // A copy, because currentParts refers to the type and facing of the moment, and an event may
    // change or extend what is stored.
    const Parts parts = currentParts();
    for (HighAnimation* part : parts)
    {
        // Speed, opacity and colour are set here because their setters reach only the parts that
        // play at the time.
        part->setPlaySpeed(m_speed);
        part->setPlayFrame(frame);
        part->setOpacity(m_opacity);
        part->setColor(m_color);
        part->resume();
        addChild(part);
        if (play != m_plays) return true;   // an event of that frame has started another animation
    }
    resetAllBindEffects(parts);
    return !parts.empty();
}

void Avatar::pause()
{
    for (HighAnimation* part : currentParts()) part->pause();
}

void Avatar::resume()
{
    for (HighAnimation* part : currentParts()) part->resume();
}

void Avatar::setPlaySpeed(float speed)
{
    m_speed = speed;
    for (HighAnimation* part : currentParts()) part->setPlaySpeed(speed);
}

void Avatar::setFrameTime(EAnimType type, EDirection direction, int frame, float seconds)
{
    for (HighAnimation* part : partsOf(type, direction)) part->setFrameTime(frame, seconds);
}

Point Avatar::getHurtPoint() const
{
    constexpr int LastUprightFrame = 2;
    const HighAnimation* body = getAnimation(0);
    if (!body) return {};
    Point point;
    // Frames 0 to 2 use the marked point if there is one. Later frames, or a body without the
    // mark, use half the height: 60 for a height of 120.
    if (body->getFrameIndex() <= LastUprightFrame && body->getBindPoint(HighAnimation::HurtPoint, &point))
        return point;
    return {0, getHeight() / 2};
}

float Avatar::getHeight() const
{
    const float height = getContentSize().height;
    return height > 0 ? height : getBodyHeight();
}

Point Avatar::getGuidePoint(int direction) const
{
    const HighAnimation* body = getAnimation(0);
    Point point;
    if (!body || !body->getBindPoint(HighAnimation::GuidePoint, &point)) return {};
    // The sign of x is set by the facing: a point at x 30 becomes -30 for Left and 30 for Right.
    // With another facing it stays as it is stored.
    if (direction == 0) direction = m_direction;
    if (direction == Left) point.x = -std::abs(point.x);
    if (direction == Right) point.x = std::abs(point.x);
    return point;
}

const Size& Avatar::getContentSize() const
{
    HighAnimation* body = getAnimation(0);
    // The result is a reference, so the size is kept in a member, and the next call overwrites it.
    // While no part plays, the shadow's size is used.
    return m_size = body ? body->getFrameSize() : m_shadow ? m_shadow->getContentSize() : Size();
}

Rect Avatar::boundingBox() const
{
    const HighAnimation* body = getAnimation(0);
    return body ? body->boundingBox() : Rect();
}

void Avatar::setColor(Color3 color)
{
    // exchange hands back the old colour, so the parts are left alone if nothing changes.
    if (std::exchange(m_color, color) == color) return;
    for (HighAnimation* part : currentParts()) part->setColor(color);
}

void Avatar::setOpacity(int opacity)
{
    if (std::exchange(m_opacity, opacity) == opacity) return;
    for (HighAnimation* part : currentParts()) part->setOpacity(opacity);
}

void Avatar::setRotation(float degrees)
{
    for (HighAnimation* part : currentParts()) part->setRotation(degrees);
}

void Avatar::setBindEffectIds(const std::vector<int>& effectIds, float scale)
{
    removeAllBindEffects();
    // An effect that can't be created is left out and the later ones move up: if the second of
    // three fails, the third follows part 1.
    for (int id : effectIds)
        if (Effect* effect = EffectFactory::GetInstance()->CreateEffect(EffectOnAvatar, this, id, {}))
        {
            effect->setScale(scale);
            m_effects.push_back(effect);
        }
    if (m_animations.contains(m_type)) resetAllBindEffects(currentParts());
}

void Avatar::resetAllBindEffects(const Parts& parts)
{
    for (std::size_t i = 0; i < m_effects.size(); ++i)
    {
        // With three effects and two parts the third is hidden, and shows again once an animation
        // with enough parts plays.
        m_effects[i]->setVisible(i < parts.size());
        if (i < parts.size()) parts[i]->addBindEffect(m_effects[i], parts[i]->getZOrder());
    }
}

void Avatar::removeAllBindEffects()
{
    for (HighAnimation* part : currentParts()) part->removeBindEffect();
    for (Effect* effect : std::exchange(m_effects, {})) effect->removeFromParent();
}

void Avatar::loadTextures(const Handler<>& onDone)
{
    if (m_loadState != LoadState::NotRequested) return;
    m_arrived.clear();
    m_withoutTexture = false;
    // Outside the scene it is enough to have cleared m_withoutTexture, as onEnter then makes the
    // request.
    if (!m_asynch || !isRunning()) return;

    m_onReloaded = onDone;
    // Count, state and round are all set before the first request, so that even an answer during
    // the loop would be counted rightly.
    m_awaited = m_pictures.size();
    // Without pictures no answer would come to end the loading, so it counts as arrived and the
    // next update finishes it.
    m_loadState = m_awaited > 0 ? LoadState::Loading : LoadState::Arrived;
    const unsigned round = ++m_round;
    const TextureCache::OnLoaded onAnswer(
        this, [this, round](Object* texture) { _loadTextureCallBack(texture, round); });
    for (const auto& [picture, pack] : m_pictures) TextureCache::get().loadFromPack(pack, picture, onAnswer);
}

// Answers are counted, not textures, so that a picture that the pack lacks doesn't hold up the others.
void Avatar::_loadTextureCallBack(Object* texture, unsigned round)
{
    if (round != m_round) return;
    // The avatar has left the scene, given up its textures or got new animations since the
    // request, so what has come is let go.
    if (m_loadState != LoadState::Loading)
    {
        m_arrived.clear();
        m_onReloaded = {};
        return;
    }
    if (texture) m_arrived.push_back(texture);
    if (--m_awaited > 0) return;
    logLine("%s", text(EffectText::AvatarLoaded).c_str());
    // Only marks the end; the parts take their pictures in the next update.
    m_loadState = LoadState::Arrived;
}

void Avatar::update(float)
{
    if (m_loadState != LoadState::Arrived) return;
    // The parts take the textures while m_arrived still holds them; released earlier, they might
    // be gone from the cache.
    for (HighAnimation* part : allParts()) part->updateTextureFromCache();
    m_arrived.clear();
    // Set before the handlers run, so that a handler which clears the textures or loads an
    // animation doesn't have its new state overwritten.
    m_loadState = LoadState::InPlace;
    // Each handler is taken out before it is called, so it runs once and may set off another load.
    std::exchange(m_onLoaded, {})();
    std::exchange(m_onReloaded, {})();
}

void Avatar::clearTextures()
{
    // From here on even an avatar made by create is asynchronous, because its pictures can only
    // return through loadTextures. The second flag keeps onEnter from asking for them by itself.
    m_asynch = m_withoutTexture = true;
    m_loadState = LoadState::NotRequested;
    m_arrived.clear();
    for (HighAnimation* part : allParts()) part->clearTextures();
}

void Avatar::setRunningWithoutTexture()
{
    if (!isRunning()) clearTextures();
}

bool Avatar::checkAvatarUseTeturesHasLoaded() const
{
    std::vector<std::string> names;
    for (const auto& [picture, pack] : m_pictures) names.push_back(picture);
    return EffectCopy::GetInstance()->checkTexturesByVec(names);
}

void Avatar::onEnter()
{
    Node::onEnter();
    scheduleUpdate();
    m_lastCreateTime = wallClockMilliseconds() / 1000.0;
    if (m_asynch && !m_withoutTexture) loadTextures();
}

void Avatar::onExit()
{
    // A handler that hasn't been called by now is dropped, even if the pictures are loaded at a
    // later entry.
    m_onLoaded = m_onReloaded = {};
    if (m_loadState == LoadState::Loading)
        m_loadState = LoadState::NotRequested;   // the next entry asks anew
    // Leaves NoAnimation as the current type, so after coming back it shows nothing until
    // playAnimate is called with a type; the facing is kept.
    playAnimate(NoAnimation);
    unscheduleUpdate();
    Node::onExit();
}
