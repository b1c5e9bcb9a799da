#pragma once

#include "game/Effect/HighAnimation.h"
#include "game/actors/AvatarData.h"

#include <array>

class AvatarParser;

// An animated figure, whose origin is between its feet. It is put together from models, its parts, whose
// animations of one type and facing play together, each above the one before.
//
// An asynchronous one fetches its pictures in the background when it enters the scene, and any can give them
// up for a while to save memory.
class Avatar : public Node
{
public:
    enum EAnimType : int   // the skills have more
    {
        NoAnimation = 0,
        Stand = 1,
        Walk = 2,
        Hurt = 6,   // also the death
        BattleStand = 10,
        Flourish = 11,
    };

    enum EDirection : int   // that it faces
    {
        Front = 0,   // of models that have one facing only
        Left = 2,
        Right = 6,
    };

    static inline double m_lastCreateTime = 0;   // when one last entered the scene; unused

    static Avatar* create(const std::vector<int>& partIds);
    static Avatar*
    createWithAsynch(const std::vector<int>& partIds, const Handler<>& onLoaded, bool shadow = true);
    Avatar();
    ~Avatar() override;

    // Only what has been loaded can be played. The first call for a type decides whether it loops.
    void loadAnimation(EAnimType type, bool loop);

    // Type and facing become the current ones even when nothing plays, which is answered with false. A
    // negative frame counts from the end.
    bool playAnimate(EAnimType type, EDirection direction, int frame = 0);
    bool playAnimate(EAnimType type, int frame = 0) { return playAnimate(type, m_direction, frame); }
    bool playAnimate(EDirection direction, int frame = 0) { return playAnimate(m_type, direction, frame); }
    bool playAnimate(int frame) { return playAnimate(m_type, m_direction, frame); }
    void pause();   // the animation alone, unlike a node's
    void resume();
    void setPlaySpeed(float speed);
    void setFrameTime(EAnimType type, EDirection direction, int frame, float seconds);

    // Null when there is none. Events and points are those of part 0.
    HighAnimation* getAnimation(EAnimType type, EDirection direction, unsigned part) const;
    HighAnimation* getAnimation(EAnimType type, unsigned part) const
    {
        return getAnimation(type, m_direction, part);
    }
    HighAnimation* getAnimation(unsigned part) const { return getAnimation(m_type, m_direction, part); }
    EAnimType getAnimType() const { return m_type; }
    EDirection getDirection() const { return m_direction; }

    float getHurtRadius() const { return m_data.hurtRadius; }
    float getBodyHeight() const { return m_data.bodyHeight; }
    float getHeight() const;   // of what is shown, or of the body while its pictures load
    Point getHurtPoint() const;
    // Where a skill's effects leave it; 0: as it faces now.
    Point getGuidePoint(int direction = 0) const;   // unused
    const Size& getContentSize() const override;    // of the picture that part 0 shows now
    Rect boundingBox() const override;

    void setColor(Color3 color) override;
    Color3 getColor() const override { return m_color; }
    void setOpacity(int opacity) override;
    int getOpacity() const override { return m_opacity; }
    void setRotation(float degrees) override;   // of the parts that play now

    // Lasting effects: the first follows part 0, the second part 1, and so on.
    void setBindEffectIds(const std::vector<int>& effectIds, float scale);
    void removeAllBindEffects();

    void loadTextures(const Handler<>& onDone = {});   // ignored unless it is without them
    void clearTextures();
    void setRunningWithoutTexture();                                    // does nothing in the scene
    bool isRunningWithoutTexture() const { return m_withoutTexture; }   // unused
    bool isAsynch() const { return m_asynch; }
    bool checkAvatarUseTeturesHasLoaded() const;   // unused

    void update(float seconds) override;
    void onEnter() override;
    void onExit() override;

protected:
    void assemble(AvatarParser* models, const std::vector<int>& partIds);

private:
    using Parts = std::vector<RefPtr<HighAnimation>>;
    static constexpr int Facings = 8;

    enum class LoadState
    {
        NotRequested,
        Loading,
        Arrived,
        InPlace,
    };

    const Parts& partsOf(EAnimType type, EDirection direction) const;
    const Parts& currentParts() const { return partsOf(m_type, m_direction); }
    Parts allParts() const;
    void build(Animation_G& record, bool loop);
    void addPart(HighAnimation* part, int type, int direction);
    void resetAllBindEffects(const Parts& parts);
    void _loadTextureCallBack(Object* texture, unsigned round);

    AvatarData m_data;
    std::map<int, std::array<Parts, Facings>> m_animations;   // by type
    EAnimType m_type = NoAnimation;
    EDirection m_direction = Right;
    unsigned m_plays = 0;
    Color3 m_color = White;
    int m_opacity = 255;
    float m_speed = 1;
    mutable Size m_size;
    RefPtr<Sprite> m_shadow;
    bool m_hasShadow = true;
    std::vector<RefPtr<Effect>> m_effects;

    std::map<std::string, std::string> m_pictures;   // the pack of each
    std::vector<RefPtr<Object>> m_arrived;           // kept until the parts have taken them
    std::size_t m_awaited = 0;
    unsigned m_round = 0;   // of requests: answers to an earlier one don't count
    LoadState m_loadState = LoadState::NotRequested;
    bool m_asynch = false, m_withoutTexture = false;
    Handler<> m_onLoaded, m_onReloaded;
};
