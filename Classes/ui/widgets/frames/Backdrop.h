#pragma once

class Node;

// Blackens the whole screen, with the margins of a wide one, behind a window that stands at its corner.
void putBlackBehind(Node* window);
