/*
 * Starts the gallery on the desktop, passing its scene as a factory callback.
 */
#include "app/Desktop.h"
#include "tests/gallery/Gallery.h"

int main(int argc, char** argv)
{
    return runOnDesktop(argc, argv, []() -> Scene* { return Gallery::create(); });
}
