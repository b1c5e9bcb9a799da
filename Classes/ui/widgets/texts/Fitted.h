#pragma once

class Label;

// For players' names, which may be longer than their column: gives the label smaller letters until it isn't
// wider, and cuts what doesn't fit with the smallest that can be read. Without a width, as where a picture is
// missing, it stays as it is.
Label* fitted(Label* label, float width);
