#pragma once

#include "proto/PlayerBase.pb.h"

#include <array>
#include <string>
#include <vector>

namespace sample
{
// Somebody else on the server: for towns, friends, armies, rooms and rankings.
struct OtherPlayer
{
    int id;
    std::string name;
    int occupation, sex, level, vipLevel, fight;
    bool online;
};

// Forty of them, with the ids 101 to 140, the highest level first.
const std::vector<OtherPlayer>& otherPlayers();
const OtherPlayer* findPlayer(int id);
const OtherPlayer* findPlayer(const std::string& name);

std::array<int, 2> lookOf(int occupation, int sex);   // the models of body and weapon
proto::playerbase::PlayerAttribute attributesAt(int level);

// The world's dice, both ends included. They fall the same way after each entry into the game.
int roll(int lowest, int highest);
void rollAnew();
}
