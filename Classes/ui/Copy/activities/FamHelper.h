#pragma once

#include <map>

struct _xmlNode;

// The table of the secret realm: what further entries cost, and the rewards for having used so many.
class FamHelper
{
public:
    static const FamHelper* getInstance();   // reads its table when it is first asked for
    void parse(const _xmlNode* root);

    int getFamConsumeGold(int number) const;   // the highest price for a number without one
    const std::map<int, int>& getRewardItems() const { return m_rewards; }

private:
    std::map<int, int> m_prices, m_rewards;   // gold and item ids, by the number of entries
};
