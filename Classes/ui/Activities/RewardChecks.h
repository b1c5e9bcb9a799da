#pragma once

// Whether something is left for the player today, as far as the server has told.
bool hasWishesLeft();
bool hasStarsLeft();   // to summon, or to collect
