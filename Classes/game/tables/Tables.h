#pragma once

// Reads all tables that World and Music hand out. For the first login; it takes a while.
void parseTables();
