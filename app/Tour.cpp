#include "app/Tour.h"

#include "app/Window.h"
#include "engine/input/KeyDispatcher.h"
#include "engine/input/Keyboard.h"
#include "engine/scene/Director.h"
#include "engine/scene/View.h"
#include "engine/text/Label.h"

#include <filesystem>
#include <iomanip>
#include <sstream>

namespace
{
// What each step takes: `n` for a number, `t` for a text.
const std::map<std::string, std::vector<std::string>> forms = {
    {"size", {"nn"}}, {"until", {"tn"}}, {"tap", {"t", "nn"}}, {"drag", {"nnnnn"}}, {"type", {"t"}},
    {"key", {"t"}},   {"wait", {"n"}},   {"shot", {"t"}},      {"keyboard", {"n"}},
};

// The label that shows this text, the front one first.
Label* findLabel(Node* node, const std::string& text)
{
    if (!node || !node->isVisible()) return nullptr;
    auto children = node->getChildren();
    for (auto child = children.rbegin(); child != children.rend(); ++child)
        if (Label* label = findLabel(*child, text)) return label;
    auto* label = dynamic_cast<Label*>(node);
    return label && label->getText().find(text) != std::string::npos ? label : nullptr;
}

Label* findLabel(const std::string& text)
{
    return findLabel(Director::get().getRunningScene(), text);
}

Point toPixel(Point world)
{
    View& view = View::get();
    Rect pixels = view.toPixels({world.x, world.y, 0, 0});
    return {pixels.x, view.getFrameSize().height - pixels.y};
}
}

Tour::Tour(std::istream& script, std::string outFolder) : m_outFolder(std::move(outFolder))
{
    std::string text;
    for (int line = 1; std::getline(script, text); ++line)
    {
        Step step{line, "", {}, {}};
        std::istringstream words(text);
        words >> step.name;
        if (step.name.empty() || step.name[0] == '#') continue;
        std::string form;
        for (words >> std::ws; !words.eof() && words.peek() != '#'; words >> std::ws)
        {
            bool quoted = words.peek() == '"';
            std::string word;
            words >> std::quoted(word);
            char* end = nullptr;
            double number = std::strtod(word.c_str(), &end);
            bool isNumber = !quoted && *end == 0;
            form += isNumber ? 'n' : 't';
            if (isNumber)
                step.numbers.push_back(number);
            else
                step.words.push_back(word);
        }
        auto known = forms.find(step.name);
        if (known == forms.end() || std::ranges::find(known->second, form) == known->second.end())
            throw Failure("line " + std::to_string(line) + " is no step: " + text);
        if (step.name != "size")
            m_steps.push_back(step);
        else if (m_steps.empty() && !m_size)
            m_size = {float(step.numbers[0]), float(step.numbers[1])};
        else
            throw Failure("line " + std::to_string(line) + ": the size can only be the first step");
    }
}

void Tour::run(Window& window, const std::function<bool()>& frame)
{
    m_window = &window;
    m_frame = frame;
    for (const Step& step : m_steps) try
        {
            take(step);
        } catch (const Failure& failure)
        {
            throw Failure("line " + std::to_string(step.line) + ": " + failure.what());
        }
}

void Tour::frames(double seconds)
{
    for (int left = std::max(1, int(seconds * 60 + 0.5)); left > 0; --left)
        if (!m_frame()) throw Failure("the program has ended");
}

Point Tour::placeOf(const std::string& text) const
{
    Label* label = findLabel(text);
    if (!label) throw Failure("\"" + text + "\" is not shown");
    Size size = label->getContentSize();
    return label->toWorldSpace({size.width / 2, size.height / 2});
}

void Tour::touch(Point from, Point to, double seconds)
{
    View& view = View::get();
    view.touchBegan(0, toPixel(from));
    int moves = std::max(1, int(seconds * 60));
    for (int i = 1; i <= moves; ++i)
    {
        frames(0);
        if (from != to) view.touchMoved(0, toPixel(from + (to - from) * (float(i) / moves)));
    }
    view.touchEnded(0, toPixel(to));
    frames(0);
}

void Tour::take(const Step& step)
{
    auto number = [&](std::size_t i) { return float(step.numbers[i]); };
    if (step.name == "until")
    {
        for (int left = int(step.numbers[0] * 60); !findLabel(step.words[0]); --left)
        {
            if (left <= 0) throw Failure("\"" + step.words[0] + "\" never showed");
            frames(0);
        }
    }
    else if (step.name == "tap")
    {
        Point place = step.words.empty() ? Point{number(0), number(1)} : placeOf(step.words[0]);
        touch(place, place, 0);
    }
    else if (step.name == "drag")
        touch({number(0), number(1)}, {number(2), number(3)}, step.numbers[4]);
    else if (step.name == "type")
    {
        m_window->type(step.words[0]);
        frames(0);
    }
    else if (step.name == "key")
    {
        const std::string& key = step.words[0];
        if (key == "backspace")
            Keyboard::get().backspace();
        else if (key == "enter")
            Keyboard::get().enter();
        else if (key == "back" || key == "menu")
            KeyDispatcher::get().deliver(key == "back" ? AndroidKey::Back : AndroidKey::Menu);
        else
            throw Failure("no key " + key);
        frames(0);
    }
    else if (step.name == "keyboard")
    {
        if (number(0) > 0)
            Keyboard::get().willShow({}, {0, 0, 960, number(0)});
        else
            Keyboard::get().willHide({}, {});
        frames(0);
    }
    else if (step.name == "wait")
        frames(step.numbers[0]);
    else if (step.name == "shot")
    {
        frames(0);
        std::filesystem::create_directories(m_outFolder);
        std::string path = m_outFolder + "/" + step.words[0] + ".png";
        if (!m_window->savePicture(path)) throw Failure("can't write " + path);
        m_pictures.push_back(path);
    }
}
