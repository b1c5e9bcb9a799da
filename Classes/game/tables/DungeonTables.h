#pragma once

#include "common/files/XmlFields.h"

#include <string>

struct GameCopyData   // a dungeon, or a chapter of them
{
    int id = 0;
    int type = 0, chapter = 0;
    int iconid = 0;
    std::string name;
    int areaid = 0, mapid = 0;
    int level = 0;                 // how difficult it is
    int priorCopy = 0;             // must be cleared before
    int needLevel = 0, body = 0;   // which the player needs; body is energy
    int startStory = 0, endStory = 0;
    int finishtype = 0;
    std::string task;
    int copyicon = 0;
    std::string goods;
    int exp = 0, gold = 0;
    int phonex = 0, phoney = 0;
    int subordinate = 0, bossmarking = 0;
    std::string box;

    void parse(const xmlNode* row)
    {
        readAttributes(row->parent, FIELDS(type, chapter));
        readAttributes(
            row,
            FIELDS(
                id, iconid, name, areaid, mapid, level, priorCopy, needLevel, body, startStory, endStory,
                finishtype, task, copyicon, goods, exp, gold, phonex, phoney, subordinate, bossmarking, box));
    }
    void parseChapter(const xmlAttr* itsId);
};
bool parseCopy();
GameCopyData* getGameCopy(int id);   // null when there is none

struct CopySweepConsumeInfo   // what a sweep of an underground city costs
{
    int id = 0;
    std::string name;
    int price = 0, silver = 0, needLevel = 0;

    void parse(const xmlNode* row) { readAttributes(row, FIELDS(id, name, price, silver, needLevel)); }
};

struct NightmareCopy
{
    int id = 0;
    std::string name;
    int price = 0, silver = 0, needLevel = 0;

    void parse(const xmlNode* row)
    {
        logOthers(readAttributes(row, FIELDS(id, name, price, silver, needLevel)), "no serch the attr");
    }
};
NightmareCopy* getSweepNightmareCopy(int id);   // null when there is none
int getSweepGuanNum(int kind);   // how many nightmares of kind 1 or 2 the player's level allows to sweep
