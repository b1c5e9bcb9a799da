#pragma once

#include "engine/render/SpriteSheets.h"

// Keeps the frames of a sheet for as long as it lives: a member of the window that shows them.
class SheetInUse
{
public:
    explicit SheetInUse(const char* sheet) : m_sheet(sheet) { SpriteSheets::get().load(m_sheet); }
    SheetInUse(const SheetInUse&) = delete;
    SheetInUse& operator=(const SheetInUse&) = delete;
    ~SheetInUse() { SpriteSheets::get().remove(m_sheet); }

private:
    const char* const m_sheet;
};
