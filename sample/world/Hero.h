#pragma once

#include "proto/GetPlayerItemProto.pb.h"
#include "proto/GetPlayerSettingProto.pb.h"
#include "proto/PlayerBase.pb.h"

#include <functional>
#include <list>
#include <map>
#include <memory>
#include <typeindex>

class Connection;

namespace sample
{
using Item = proto::getplayeritem::PlayerItem;

// What the server knows of a character of the account, for as long as it runs.
struct Hero
{
    enum Id
    {
        Beginner = 1,   // "Linh", a warrior of level 1
        Veteran         // "Aldric", a warrior of level 60 and VIP 5, to whom everything is open
    };

    int id() const { return base.playerbaseid(); }
    int level() const { return base.level(); }
    bool isVeteran() const { return id() == Veteran; }

    // What a feature remembers of him: hero().state<Mailbox>(). It is made when it is first asked for, from
    // the hero if it has such a constructor.
    template <class State>
    State& state()
    {
        std::shared_ptr<void>& held = m_states[typeid(State)];
        if (held) return *static_cast<State*>(held.get());
        if constexpr (std::is_constructible_v<State, Hero&>)
            held = std::make_shared<State>(*this);
        else
            held = std::make_shared<State>();
        return *static_cast<State*>(held.get());
    }

    proto::playerbase::PlayerBase base;   // with the purse, see Purse.h
    std::map<int, Item> items;            // by player-item id, see Items.h
    proto::getPlayerSetting::GetPlayerSetting slots;
    int honour = 0, warPoints = 0, militaryRank = 0;
    int holidayPoints = 5'000;
    int playersShown = 0;
    std::string confirmations = std::string(35, '0');   // '1': don't ask

private:
    std::map<std::type_index, std::shared_ptr<void>> m_states;
};

// The one account, under whatever name it logs in. It has room for three heroes.
struct Account
{
    Hero& create(const std::string& name, int occupation, int sex);   // of level 1
    Hero* find(int id);

    std::list<Hero> heroes;
    int lastPlayed = Hero::Beginner;
};

Account& account();
Hero& hero();   // who is in the game, or was last

// Sends the account's heroes as the reply to that message: with error 1 when there are none.
void sendHeroes(Connection& client, int messageId);
// Takes a hero into the game, with his record as the reply to that message.
void enterGame(Connection& client, Hero& entering, int messageId);

// Sets the level with the attributes that go with it, and tells the client. What he has beyond those stays.
void setLevel(Connection& client, int level);
void gainExperience(Connection& client, int amount);
void sendAttributes(Connection& client);

// What a feature gives each hero as he is made: const Outfit outfit([](Hero& hero) { ... });
struct Outfit
{
    explicit Outfit(std::function<void(Hero&)> give);
};

// What a feature does when a hero enters: const OnEnter push(OnEnter::Data, [](Connection& client) { ... });
struct OnEnter
{
    enum Moment
    {
        Record,    // before the reply: it may fill in hero().base
        AnyTime,   // after the reply, but at every second login before it
        Data,      // after the reply, the items and the settings
        Scene,     // the first scene itself
        Arrived    // after it
    };
    OnEnter(Moment moment, std::function<void(Connection&)> call);
};

// What a feature does when the hero has come from one level to another.
struct OnNewLevel
{
    explicit OnNewLevel(std::function<void(Connection&, int before)> call);
};
}
