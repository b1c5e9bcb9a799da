#pragma once

#include "common/files/XmlFields.h"

#include <string>

struct NPC_Data
{
    int id = 0;
    std::string name, title;                // the title stands beside the name
    int headicon = 0, head = 0, part = 0;   // pictures, and the model
    int functionId = 0;                     // what the NPC does for the player
    std::string dialogue;

    void parse(const xmlNode* row)
    {
        logOthers(
            readAttributes(row, FIELDS(id, name, title, headicon, head, part, functionId, dialogue)),
            "Not such NPC_Data type");
    }
};
NPC_Data* getNPCData(int npcId);   // null when there is none
