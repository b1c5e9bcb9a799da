/*
 * Plays a list of frames on one sprite. Entering the scene starts it, update adds up the time, and
 * advance steps to the next frame, runs its handlers and then shows it. Handlers may pause or
 * jump, so advance looks at the state again after running them. m_index says where playback stands
 * and m_shown which frame was last displayed. A frame may lack its texture, and
 * updateTextureFromCache can supply it later.
 */
#include "game/Effect/HighAnimation.h"

#include "engine/render/TextureCache.h"
#include "game/Effect/Effect.h"

#include <algorithm>

HighAnimation* HighAnimation::create()
{
    return created(new HighAnimation);
}

// Anchored at its lower left corner, so a frame's offset says where that corner of the picture
// goes.
HighAnimation::HighAnimation() : m_sprite(put(this, Sprite::create()).anchor(0, 0)) {}

HighAnimation::~HighAnimation()
{
    clearTextures();
}

void HighAnimation::addFrameByFile(const std::string& file, float time, Point offset, int z)
{
    addFrameByFileUnload(file, time, offset, z);
    // Without a file name the frame is blank but still takes its time.
    if (!file.empty()) m_frames.back().texture = TextureCache::get().load(file);
}

void HighAnimation::addFrameByFileUnload(const std::string& file, float time, Point offset, int z)
{
    m_frames.push_back({file, nullptr, offset, time, z, {}});
}

void HighAnimation::setFrameTime(int index, float time)
{
    if (hasFrame(fromStart(index))) m_frames[fromStart(index)].time = time;
}

void HighAnimation::setFrameZorder(int index, int z)
{
    if (hasFrame(fromStart(index))) m_frames[fromStart(index)].z = z;
}

int HighAnimation::getFrameZorder(int index) const
{
    return hasFrame(fromStart(index)) ? m_frames[fromStart(index)].z : 0;
}

float HighAnimation::getFrameTime(int from, int to) const
{
    // Without frames, `last` would be -1 and the clamps would get a lower bound above the upper
    // one, which is undefined.
    if (m_frames.empty()) return 0;
    const int last = getFrameCount() - 1;
    from = std::clamp(from, 0, last);
    // Of four frames, (1, -1) sums frames 1 to 3. A `to` before `from` gives the time of `from`
    // alone.
    to = std::clamp(fromStart(to), from, last);
    float time = 0;
    for (int index = from; index <= to; ++index) time += m_frames[index].time;
    return time;
}

Size HighAnimation::getFrameSize()
{
    // A frame without a texture reports an empty size and leaves the content size as it was.
    if (!hasFrame(m_index) || !m_frames[m_index].texture) return {};
    const Size size = m_frames[m_index].texture->getSize();
    if (size != getContentSize()) setContentSize(size);
    return size;
}

void HighAnimation::setPlayFrame(int index)
{
    index = fromStart(index);
    if (!hasFrame(index)) return;
    // Without a parent only the index is set, and onEnter shows that frame later.
    if (getParent())
        _displayFrame(index);
    else
        m_index = index;
}

void HighAnimation::registerEvent(int index, const std::string& name)
{
    if (hasFrame(index)) m_events[name].push_back(index);
}

std::vector<HighAnimation::EventHandler>* HighAnimation::handlersOf(int index)
{
    // Here -1 means the end and not the last frame, so handler indexes are not counted from the
    // back.
    if (index == End) return &m_endHandlers;
    return hasFrame(index) ? &m_frames[index].handlers : nullptr;
}

void HighAnimation::addEventHandler(int index, const EventHandler& handler)
{
    if (auto* handlers = handlersOf(index)) handlers->push_back(handler);
}

void HighAnimation::addEventHandler(const std::string& name, const EventHandler& handler)
{
    // The handler goes to the frames that bear the name now; frames registered under it later do
    // not get it.
    if (auto event = m_events.find(name); event != m_events.end())
        for (int index : event->second) addEventHandler(index, handler);
}

void HighAnimation::removeEventHandler(int index)
{
    if (auto* handlers = handlersOf(index)) handlers->clear();
}

void HighAnimation::removeEventHandler(const std::string& name)
{
    if (auto event = m_events.find(name); event != m_events.end())
        for (int index : event->second) removeEventHandler(index);
}

int HighAnimation::getBindEventFrameIndex(const std::string& name, int n) const
{
    const auto event = m_events.find(name);
    if (event == m_events.end()) return NoFrame;
    const std::vector<int>& frames = event->second;
    // registerEvent creates a list together with its first entry, so it is not empty. With frames
    // 3 and 8, an n of 5 gives 8 and an n of -1 gives 3.
    return frames[std::clamp(n, 0, int(frames.size()) - 1)];
}

bool HighAnimation::getBindPoint(const std::string& name, Point* out) const
{
    const auto point = m_points.find(name);
    if (!out || point == m_points.end()) return false;
    *out = point->second;
    return true;
}

void HighAnimation::addBindEffect(Effect* effect, int z)
{
    m_effect = effect;
    if (!effect) return;
    effect->setZOrder(z);
    _fixBindEffect();
}

void HighAnimation::removeBindEffect()
{
    m_effect = nullptr;
}

void HighAnimation::updateTextureFromCache()
{
    // Only asks the cache and loads nothing; frames that are still missing can be tried again by
    // another call.
    for (AnimFrame& frame : m_frames)
        if (!frame.texture && !frame.image.empty()) frame.texture = TextureCache::get().find(frame.image);
    // A figure that stands still, as the dead do, would never come to another frame.
    if (isRunning() && hasFrame(m_shown)) showPicture();
}

void HighAnimation::clearTextures()
{
    // The sprite and then each frame let go before the count is read, so 1 means that the cache
    // alone holds the texture. If two frames share a picture, it leaves the cache with the second.
    m_sprite->setTexture(nullptr);
    for (AnimFrame& frame : m_frames)
    {
        if (!frame.texture) continue;
        frame.texture = nullptr;
        const Texture* cached = m_removeTexture ? TextureCache::get().find(frame.image) : nullptr;
        if (cached && cached->getReferenceCount() == 1) TextureCache::get().remove(frame.image);
    }
}

void HighAnimation::update(float seconds)
{
    if (m_frames.empty() || !m_playing) return;
    if (!hasFrame(m_index)) _displayFrame(0);   // resumed after a pause at the very end
    m_elapsed += seconds * m_speed;
    // One tick moves on by one frame at most, and the surplus time is dropped when the next one
    // shows: with ticks of 0.06 s, a frame of 0.1 s lasts 0.12 s.
    if (m_elapsed >= m_frames[m_index].time) advance();
}

void HighAnimation::advance()
{
    const CallGuard guard(this);
    const int next = ++m_index;
    auto isUndisturbed = [&] { return m_playing && m_index == next; };   // by the handlers

    _executeEvent(next);
    // A handler that paused or jumped has the last word; going on would overwrite its choice.
    if (!isUndisturbed()) return;
    if (hasFrame(next)) return _displayFrame(next);

    runHandlers(End);
    // A pause by an end handler leaves the index just past the last frame, and update starts over
    // from there once resumed.
    if (!isUndisturbed()) return;
    // Without a loop the index is rewound while the last picture stays on the sprite.
    m_index = 0;
    if (m_loop)
        _displayFrame(0);
    else
        m_playing = false;
}

void HighAnimation::onEnter()
{
    Node::onEnter();
    scheduleUpdate();
    _executeEvent(m_index);
    // The index is read again after the events, so a handler's setPlayFrame decides which picture
    // comes first.
    _displayFrame(m_index);
    m_playing = true;
}

void HighAnimation::onExit()
{
    // The sprite loses its texture but the frames keep theirs, so the animation can enter again
    // and start at frame 0.
    _reset();
    unscheduleUpdate();
    Node::onExit();
}

// Handlers may add and remove handlers, so the list is asked anew for each.
void HighAnimation::runHandlers(int index)
{
    // Callers pass only `End` or an existing frame, so the list is not null.
    for (std::size_t i = 0; i < handlersOf(index)->size(); ++i) (*handlersOf(index))[i](this);
}

void HighAnimation::_executeEvent(int index)
{
    if (hasFrame(index)) runHandlers(index);
}

void HighAnimation::_displayFrame(int index)
{
    if (!hasFrame(index)) return;
    m_elapsed = 0;
    m_index = m_shown = index;
    showPicture();
}

void HighAnimation::showPicture()
{
    const AnimFrame& frame = m_frames[m_shown];
    // A blank frame hides the sprite; otherwise the picture before it would stay in view.
    m_sprite->setVisible(frame.texture);
    if (frame.texture)
    {
        const auto [width, height] = frame.texture->getSize();
        m_sprite->setTexture(frame.texture);
        m_sprite->setTextureRect({0, 0, width, height});
        m_sprite->setPosition(frame.offset);
        m_sprite->setBlend(m_blend);
        if (getZOrder() != frame.z) setZOrder(frame.z);
    }
    _fixBindEffect();
}

void HighAnimation::_fixBindEffect()
{
    if (!m_effect) return;
    const Size frame = getFrameSize();
    // The effect stays upright on a tall picture and is turned on a wide or square one. A 60 by
    // 100 picture at offset (10, 20) puts it at (40, 70), unturned.
    m_effect->setRotation(frame.width < frame.height ? 0 : 90);
    m_effect->setPosition(m_sprite->getPosition() + frame.middle());
}

void HighAnimation::_reset()
{
    m_elapsed = 0;
    m_index = 0;
    m_playing = false;
    m_sprite->setTexture(nullptr);
}
