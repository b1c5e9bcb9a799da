#pragma once

#include "engine/render/SpriteFrame.h"

#include <unordered_map>

// Holds the frames of sheets: pictures with a .plist that names their parts. Several windows may load the
// same sheet; its frames go when the last of them has removed it.
//
// A picture's name finds it wherever the assets keep it. Where both exist, who asks for a frame gets the one
// in a sheet, and who asks for a file gets the file.
class SpriteSheets
{
public:
    static SpriteSheets& get();

    void load(const std::string& sheet);   // with the .png of the same name
    void load(const std::string& sheet, const std::string& picture);
    void remove(const std::string& sheet);
    void removeAllFrames();   // a later `load` brings them back; the sheets' loads still count

    SpriteFrame* find(const std::string& frame) const;   // null when no loaded sheet has it
    SpriteFrame* need(const std::string& frame) const;   // or else the file of that name; reported if missing
    Texture* cutOut(const std::string& frame) const;     // as if it were a file; null like `find`
    std::string nameOf(const Texture* texture, const Rect& rect) const;   // empty when no frame is that part

private:
    using Frames = std::unordered_map<std::string, RefPtr<SpriteFrame>>;
    struct Sheet
    {
        std::string name;
        int loads = 0;
        Frames frames = {};
    };

    std::vector<Sheet>::iterator findSheet(const std::string& name);
    static Frames read(const std::string& sheet, const std::string& picture);

    std::vector<Sheet> m_sheets;   // where two have a frame of the same name, the first one's counts
};
