#pragma once

#include "game/Story/ProcessBase.h"

class Node;

// Somebody speaks: his portrait, name and words over the bottom bar.
class ProcessSay : public ProcessBase
{
    void onEnter() override;
    void onExit() override;

    std::string getPortraitFile() const;
    std::string getSpeaker() const;
    std::string getWords() const;
};

// The narrator's words, before a curtain that turns black.
class ProcessAside : public ProcessBase
{
    void onEnter() override;
    void onExit() override;

    WeakPtr<Node> m_curtain;
};

// A caption over the pictures. One that moves tears them apart in the end.
class ProcessMoveText : public ProcessBase
{
    void onEnter() override;
    void SetMoveOver();
};
