#pragma once

class Label;

// Gives the label letters so small that it isn't wider: players' names may be longer than their column.
Label* fitted(Label* label, float width);
