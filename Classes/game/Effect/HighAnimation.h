#pragma once

#include "engine/scene/Sprite.h"

#include <map>

class Effect;

// Shows pictures frame by frame, each with its own time and offset, and tells when chosen frames are reached.
// It starts to play whenever it enters the scene, and is rewound when it leaves.
//
// Where an index names a frame, a negative one counts from the end, and one outside the list does nothing.
class HighAnimation : public Node
{
public:
    using EventHandler = Handler<HighAnimation*>;

    static constexpr int End = -1;   // for handlers: the last frame has been played through
    static constexpr int NoFrame = -1;

    // What the animation files call their events and points.
    static constexpr const char* AttackEvent = "attack";
    static constexpr const char* HurtPoint = "hurt1";
    static constexpr const char* GuidePoint = "guide";

    static HighAnimation* create();
    HighAnimation();
    ~HighAnimation() override;

    // Frames. The z-order is the one that the animation takes in its parent while the frame shows.
    void addFrameByFile(const std::string& file, float time, Point offset, int z);
    void addFrameByFileUnload(const std::string& file, float time, Point offset, int z);   // no texture yet
    int getFrameCount() const { return int(m_frames.size()); }
    int getFrameIndex() const { return m_index; }
    void setFrameTime(int index, float time);
    void setFrameZorder(int index, int z);        // unused
    int getFrameZorder(int index) const;          // unused
    float getFrameTime(int from, int to) const;   // of both and all between them
    float getTotalTime() const { return getFrameTime(0, -1); }
    Size getFrameSize();   // of the current picture; it becomes the content size

    // Playback
    void setPlayFrame(int index);   // without the frame's events
    void setLoop(bool loop) { m_loop = loop; }
    void pause() { m_playing = false; }
    void resume() { m_playing = true; }
    bool isPlaying() const { return m_playing; }
    void setPlaySpeed(float speed) { m_speed = speed; }

    // Events run just before their frame shows. Those of the first frame run at the entry into the scene, but
    // not when a loop comes round.
    void registerEvent(int index, const std::string& name);   // after the frame has been added
    void unregisterEvent(const std::string& name) { m_events.erase(name); }   // unused
    void addEventHandler(int index, const EventHandler& handler);             // of a frame, or of the `End`
    void addEventHandler(const std::string& name, const EventHandler& handler);
    void removeEventHandler(int index);   // everybody's
    void removeEventHandler(const std::string& name);
    int getBindEventFrameIndex(const std::string& name, int n) const;   // the n-th or nearest, or `NoFrame`

    void addBindPoint(Point point, const std::string& name) { m_points[name] = point; }
    void removeBindPoint(const std::string& name) { m_points.erase(name); }   // unused
    bool getBindPoint(const std::string& name, Point* out) const;

    // One effect, which has a parent already, can follow the middle of the picture.
    void addBindEffect(Effect* effect, int z);
    void removeBindEffect();

    // Look. All of it goes to the sprite, so the scale leaves the offsets as they are.
    Sprite* getSprite() const { return m_sprite; }
    void setFlipX(bool flip) { m_sprite->setFlipX(flip); }
    void setColor(Color3 color) override { m_sprite->setColor(color); }
    Color3 getColor() const override { return m_sprite->getColor(); }
    void setOpacity(int opacity) override { m_sprite->setOpacity(opacity); }
    int getOpacity() const override { return m_sprite->getOpacity(); }
    void setScale(float scale) override { m_sprite->setScale(scale); }
    void setBlendFunc(Blend blend) { m_blend = blend; }           // unused
    void setShadowSprite(Sprite* shadow) { m_shadow = shadow; }   // only kept

    // Textures
    void setRemoveTexture(bool remove) { m_removeTexture = remove; }   // from the cache, with their last use
    void updateTextureFromCache();
    void clearTextures();

    void update(float seconds) override;
    void onEnter() override;
    void onExit() override;
    Rect boundingBox() const override { return {}; }

private:
    struct AnimFrame
    {
        std::string image;
        RefPtr<Texture> texture;
        Point offset;
        float time = 0;
        int z = 0;
        std::vector<EventHandler> handlers;
    };

    bool hasFrame(int index) const { return index >= 0 && index < getFrameCount(); }
    int fromStart(int index) const { return index < 0 ? index + getFrameCount() : index; }
    std::vector<EventHandler>* handlersOf(int index);
    void runHandlers(int index);
    void advance();
    void showPicture();

    void _displayFrame(int index);
    void _executeEvent(int index);
    void _fixBindEffect();
    void _reset();

    Sprite* m_sprite;
    RefPtr<Sprite> m_shadow;   // unused
    RefPtr<Node> m_effect;
    std::vector<AnimFrame> m_frames;
    std::vector<EventHandler> m_endHandlers;
    std::map<std::string, std::vector<int>> m_events;
    std::map<std::string, Point> m_points;
    Blend m_blend;
    int m_index = 0;
    int m_shown = 0;       // differs from the index while events run, and after the end
    float m_elapsed = 0;   // a float: in a double, six ticks of 1/60 s fall short of 0.1 s
    float m_speed = 1;
    bool m_loop = true, m_playing = false, m_removeTexture = false;
};
