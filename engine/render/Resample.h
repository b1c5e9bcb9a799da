#pragma once

#include <cstdint>

// Four bytes of any order and meaning; each is treated alike.
struct ImageARGB32
{
    uint8_t bytes[4];
};

// A view of pixels that belong to somebody else.
struct ImagePiexData
{
    ImageARGB32* pixels;   // the first one of the top row
    int32_t rowBytes;      // from one row to the next
    int32_t width, height;
};

// Unused.
// These fill the first picture with the second, scaled: by the nearest pixel, by 2 x 2 and by 4 x 4 pixels.
void PicZoom_FunOne(const ImagePiexData& to, const ImagePiexData& from);
void PicZoom_FunTwo(const ImagePiexData& to, const ImagePiexData& from);
void PicZoom_FunThree(const ImagePiexData& to, const ImagePiexData& from);
