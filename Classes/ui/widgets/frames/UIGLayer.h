#pragma once

#include "ui/widgets/buttons/UIMenuItem.h"

#include <string_view>

// Puts the menu items, texts and text fields of a layout file on a window, which then finds them by their
// tags.
class UIGLayer
{
public:
    // A file that the code names "x.txt" is stored as "x.t". False when there is none.
    static bool LoadLayer(Node* node, const std::string& path);

    // A layout begins with the number of its elements. Each has a line of its own, whose fields are separated
    // by commas; places are parts of the screen:
    //
    //     0,name,pixel format,x,y,anchor x,anchor y,scale x,scale y,z,tag,rotation,picture,pressed,disabled
    //     1,name,x,y,anchor x,anchor y,-,-,z,tag,rotation,placeholder,font,size,red,green,blue,limit,
    //         no (or a password),tap x,tap y,width,height
    //     2,name,x,y,anchor x,anchor y,-,-,z,tag,rotation,text,font,size,red,green,blue
    //
    // An item without a pressed picture takes no touches, such as a layout's frames and slots.
    static void Load(Node* node, std::string_view text);

    static UIMenuItem* getItem(const Node* node, int tag);   // null when there is none
};
