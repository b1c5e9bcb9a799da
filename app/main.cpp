/*
 * Hands the command line to runOnDesktop; its result is the exit code.
 */
#include "app/Desktop.h"

int main(int argc, char** argv)
{
    return runOnDesktop(argc, argv);
}
