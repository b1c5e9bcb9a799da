/*
 * Reads and writes the settings as one raw block of bytes, so the layout of the struct is also the
 * format of the file.
 */
#include "game/world/SystemSetData.h"

#include "engine/files/Files.h"

namespace
{
constexpr char FileName[] = "music.info";
}

void SystemSetData::load()
{
    const std::string saved = Files::get().getText(Files::get().getSystemWritablePath() + FileName);
    if (saved.empty())
    {
        soundOff = 0;
        musicVolume = soundVolume = 100;
        return;
    }
    // A shorter file fills just the front fields and the rest keep what they held; a longer one is
    // cut at 528 bytes.
    std::memcpy(this, saved.data(), std::min(saved.size(), sizeof *this));
    if (soundOff) soundOff = 1;
    consumptionTips[254] = editedConsumptionTips[254] = 0;
}

void SystemSetData::save() const
{
    const std::string folder = Files::get().getSystemWritablePath();
    if (!folder.empty())
        Files::get().replace(folder + FileName, {reinterpret_cast<const char*>(this), sizeof *this});
}
