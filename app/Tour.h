#pragma once

#include "engine/base/Geometry.h"

#include <functional>
#include <istream>
#include <optional>
#include <stdexcept>
#include <string>
#include <vector>

class Window;

// Drives the program by a script, a step a line; `#` begins a comment:
//
//     size 1280 720               the frame, as the first step only
//     until "Enter game" 20       until a shown text contains this, at most 20 s of game time
//     tap "Enter game"            the middle of the node that shows it
//     tap 480 320                 or a place in design points
//     drag 100 300 400 300 0.3    from, to, seconds
//     type "abc"
//     key back                    or menu, backspace, enter
//     keyboard 300                one on the screen rises so high; 0: it goes
//     wait 1.5
//     shot login                  saves login.png
class Tour
{
public:
    struct Failure : std::runtime_error
    {
        using runtime_error::runtime_error;
    };

    // Throws a Failure that names the line when the script can't be understood.
    Tour(std::istream& script, std::string outFolder);

    std::optional<Size> getFrameSize() const { return m_size; }

    // Takes all steps; `frame` runs one frame of 1/60 s and answers false when the program has ended. Throws
    // a Failure when a step can't be taken.
    void run(Window& window, const std::function<bool()>& frame);
    const std::vector<std::string>& getPictures() const { return m_pictures; }

private:
    struct Step
    {
        int line;
        std::string name;
        std::vector<std::string> words;
        std::vector<double> numbers;   // of the words that are not quoted
    };

    void take(const Step& step);
    void frames(double seconds);
    Point placeOf(const std::string& text) const;
    void touch(Point from, Point to, double seconds);

    std::optional<Size> m_size;
    std::vector<Step> m_steps;
    std::string m_outFolder;
    std::vector<std::string> m_pictures;
    Window* m_window = nullptr;
    std::function<bool()> m_frame;
};
