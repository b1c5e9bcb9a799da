#pragma once

#include <map>
#include <string>

// Counts the objects that were pooled since it began and still live, for whoever looks for what piles up.
// Until then it costs nothing. Main thread only.
using Census = std::map<std::string, int>;   // by the class's name

void beginCensus();
Census takeCensus();
