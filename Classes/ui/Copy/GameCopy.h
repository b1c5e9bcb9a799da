#pragma once

#include <map>

class CReadNetData;

struct PlayerCopyInfo
{
    int m_nCopyId = 0;
    int m_nScore = 0;         // a CopyScore
    int m_nExtraReward = 0;   // not 0: the boss's box has been taken
};

namespace CopyScore
{
enum : int
{
    TrialFloor = -2,   // of the trial land, which has no grades
    Unknown,           // the player has never been there
    NotCleared,
    Best,   // SSS; the others follow
    Worst = 7,
};

const char* gradeOf(int score, const char* otherwise);   // "SSS" to "D"
}

// How far the player has come in the story's dungeons, as the server last told it.
class GameCopy
{
public:
    GameCopy();
    ~GameCopy();

    int getPlayerCopyInfoScore(int copyId) const;
    // True when there is nothing left to take.
    bool getExtraReward(int copyId) const;
    bool getAreaReward() const { return m_nAreaReward == 1; }
    std::map<int, PlayerCopyInfo>& getCopyInfoMap() { return m_mapCopyInfo; }

    int getCopyInfoMapMapId() const;   // the area, which is the map id of its town

    // Whether a running quest leads there.
    bool isPlayerCopyTask(int copyId) const { return getPlayerCopyTask(copyId); }
    bool getPlayerCopyTask(int copyId) const;

private:
    void getPlayerCopyInfo(const CReadNetData& reply);

    std::map<int, PlayerCopyInfo> m_mapCopyInfo;
    int m_nLastCopyId = 0;
    int m_nAreaReward = 1;
};
