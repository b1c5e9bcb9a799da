#pragma once

class Node;

// Black over the whole screen with its margins, behind the rest of a window that stands at the origin.
Node* putBackdrop(Node* window, int opacity = 255);
