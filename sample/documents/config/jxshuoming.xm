#color[FFD200]The trial of heroes
#color[CCBF84]Each season the arena looks for its champion. Every fight that you win
adds to your score, and your score decides on your military rank.
#color[FFD200]Who takes part
#color[CCBF84]Heroes of level 36 are entered with their first win of the season.
Those of level 42 may go on to the cruel trial.
#color[FFD200]The cruel trial
#color[CCBF84]You have five challenges a day, and each costs three battle coins.
Horns make up for the coins that you lack. At the end of the day the
best of each group are promoted, and the last may lose their rank.
#color[FFD200]Rewards
#color[CCBF84]Each rank raises all your attributes by one part in a hundred.
War points buy weapons in the arena's shop.
#color[FFD200]Fair play
#color[CCBF84]Potions don't work in the trial. Whoever leaves a fight has lost it.
