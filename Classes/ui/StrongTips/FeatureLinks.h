#pragma once

// Opens the window in which a feature makes the hero stronger, as its own button would.
void openFeatureWindow(int feature);
