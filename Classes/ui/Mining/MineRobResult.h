#pragma once

class CReadNetData;

// Shows how the fight for a mine has ended, and leaves its map after five seconds or at a tap.
void CreatMineRobResultNode(const CReadNetData& packet);
