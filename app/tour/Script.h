#pragma once

#include "engine/base/Geometry.h"

#include <filesystem>
#include <istream>
#include <memory>
#include <optional>
#include <stdexcept>
#include <string>
#include <vector>

struct TourFailure : std::runtime_error
{
    using runtime_error::runtime_error;
};

// Something on the screen, as a script names it.
struct Thing
{
    std::string name = "";   // a text or a picture; empty: only a place
    Point offset = {};       // from its middle, or the place
    int nth = 0;             // from 1; 0: the one in front
    std::shared_ptr<Thing> near = {};
    std::optional<float> within = {};   // points from that
};

struct Step
{
    std::string origin;   // file and line
    std::string name;
    std::vector<Thing> things;
    std::vector<double> numbers;
    std::vector<std::string> words;
    std::vector<Step> repeated;
};

// The steps of a tour, see Tour. Reading throws a TourFailure that names the line which can't be understood.
struct Script
{
    static Script fromFile(const std::filesystem::path& file);
    static Script fromStream(std::istream& lines, const std::filesystem::path& name);

    std::optional<Size> frameSize;
    std::vector<Step> steps;
};
