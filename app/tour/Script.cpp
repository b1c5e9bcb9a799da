/*
 * Reads the script of a tour, line by line, into steps. fromStream wraps each line in a
 * LineReader, readStep takes from it what Tour::formOf lists for the step's name, and append adds
 * the step to the script or, for a step that names another file, reads that one through fromFile.
 * A TourFailure passes up through the same calls, and each script on the way puts its file and
 * line in front.
 */
#include "app/Tour.h"
#include "app/tour/Names.h"

#include <cctype>
#include <fstream>
#include <iomanip>
#include <sstream>

namespace
{
// The words of a line, taken one by one. What doesn't fit throws.
class LineReader
{
public:
    explicit LineReader(const std::string& line) : m_line(line) {}

    // Skips spaces first, so that a # starts a remark only where a word could begin; within a#b it
    // belongs to the word. It also brings peek to the next word, which is why it is asked before
    // each peek.
    bool isAtEnd() { return (m_line >> std::ws).eof() || m_line.peek() == '#'; }

    std::string word()
    {
        std::string word;
        if (isAtEnd() || !(m_line >> std::quoted(word))) throw TourFailure("a word is missing");
        return word;
    }

    // A text in quotes, a number, or the name of a message, which becomes its number.
    std::string value()
    {
        // Has to be found out before word() takes the quotes away: LevelRanking is looked up as a
        // message, while "LevelRanking" stays a text.
        const bool isName = !isAtEnd() && std::isalpha(m_line.peek());
        const std::string value = word();
        return isName ? std::to_string(messageNamed(value)) : value;
    }

    double number()
    {
        double number;
        if (!(m_line >> number)) throw TourFailure("a number is missing");
        return number;
    }

    Thing thing()
    {
        // The word "to" is only for the reader of a script; the result is the same without it.
        skip("to");
        Thing thing = plainThing();
        if (skip("near")) thing.near = std::make_shared<Thing>(plainThing());
        if (thing.near && skip("within")) thing.within = float(number());
        // This moves a bare place as well: 100 200 by 5 0 ends at (105, 200).
        if (skip("by")) thing.offset = thing.offset + point();
        return thing;
    }

private:
    // Braces evaluate from left to right, so x is read before y. The arguments of a plain function
    // call would not promise that order.
    Point point() { return {float(number()), float(number())}; }

    Thing plainThing()
    {
        if (isAtEnd() || m_line.peek() != '"') return {.offset = point()};
        Thing thing{word()};
        if (skip("nth")) thing.nth = int(number());
        return thing;
    }

    bool skip(std::string_view keyword)
    {
        if (isAtEnd()) return false;
        const auto start = m_line.tellg();
        std::string next;
        if (m_line >> next && next == keyword) return true;
        // The word may have ended the line and left its state behind. With that cleared and the
        // position restored, the next call finds the same word again.
        m_line.clear();
        m_line.seekg(start);
        return false;
    }

    std::istringstream m_line;
};

Step readStep(LineReader& line)
{
    Step step;
    step.name = line.word();
    // Each letter of the form takes its part of the line, in order. After a ? the line may end:
    // with the form n?n, both "5" and "5 7" are read.
    for (char part : Tour::formOf(step.name))
    {
        if (part == '?' && line.isAtEnd()) break;
        if (part == 'T') step.things.push_back(line.thing());
        if (part == 'n') step.numbers.push_back(line.number());
        if (part == 'm') step.numbers.push_back(messageNamed(line.word()));
        if (part == 'f') step.numbers.push_back(featureNamed(line.word()));
        if (part == 'g') step.numbers.push_back(guideWindowNamed(line.word()));
        // Elements are looked up in the window that the first number stands for, so the form must
        // give a number before its e.
        while (part == 'e' && !line.isAtEnd())
            step.numbers.push_back(guideElementNamed(int(step.numbers[0]), line.word()));
        if (part == 'w') step.words.push_back(line.word());
        while (part == '*' && !line.isAtEnd()) step.words.push_back(line.value());
    }
    if (!line.isAtEnd()) throw TourFailure("the step ends before " + line.word());
    return step;
}

void append(Script& script, Step step, const std::filesystem::path& folder)
{
    // These steps stay together inside their step. The file is looked for beside the script that
    // names it.
    if (step.name == "repeat" || step.name == "steady")
        step.repeated = Script::fromFile(folder / step.words[0]).steps;
    // Included steps take the place of this line and keep the origin of their own file. Only the
    // steps are taken over, not a frame size set there.
    if (step.name == "include")
        std::ranges::move(Script::fromFile(folder / step.words[0]).steps, std::back_inserter(script.steps));
    else if (step.name != "size")
        script.steps.push_back(step);
    else if (script.steps.empty() && !script.frameSize)
        script.frameSize = {float(step.numbers[0]), float(step.numbers[1])};
    else
        throw TourFailure("the size can only be the first step");
}
}

Script Script::fromFile(const std::filesystem::path& file)
{
    std::ifstream lines(file);
    if (!lines) throw TourFailure("there is no script " + file.string());
    return fromStream(lines, file);
}

Script Script::fromStream(std::istream& lines, const std::filesystem::path& name)
{
    Script script;
    std::string text;
    for (int number = 1; std::getline(lines, text); ++number)
    {
        const std::string origin = name.filename().string() + ":" + std::to_string(number);
        LineReader line(text);
        if (line.isAtEnd()) continue;
        try
        {
            Step step = readStep(line);
            step.origin = origin;
            append(script, step, name.parent_path());
        } catch (const TourFailure& failure)
        {
            throw TourFailure(origin + ": " + failure.what());
        }
    }
    return script;
}
