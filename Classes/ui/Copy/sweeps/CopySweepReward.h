#pragma once

#include "engine/scene/Node.h"
#include "proto/CopyClearProto.fwd.h"

class CReadNetData;
class Label;
class SweepRounds;

// The rounds of a dungeon's sweep beside its countdown. It asks the server for new rounds by itself, also
// after the end, and tells when the time is over.
class CopySweepReward : public Node
{
public:
    static CopySweepReward* create(bool multi);   // of a room's dungeon
    bool init(bool multi);

    void setSweepTime(int seconds);
    int getSweepTime() const { return m_seconds; }
    void setFirstVisble(bool visible);   // the countdown; the rounds stay

    bool hasRounds() const;
    void onRounds(Handler<> listed) { m_listed = std::move(listed); }

    void update(float) override;

private:
    void onReply(const CReadNetData& packet);
    void onOfflineRounds(const proto::CopyClear::CopyClear& message);
    void append(const proto::CopyClear::CopyClear& message);
    void countDown(int64_t seconds);
    void announceIfOver();
    void onStopped(int value);

    bool m_multi = false;
    SweepRounds* m_rounds = nullptr;
    Node *m_countdown = nullptr, *m_hint = nullptr;
    Label* m_time = nullptr;
    Handler<> m_listed;

    int m_seconds = 0;   // -1 from the second after the end on
    std::optional<int64_t> m_lastTick;
};
