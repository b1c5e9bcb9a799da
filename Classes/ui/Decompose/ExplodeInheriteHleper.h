#pragma once

#include <vector>

struct DecomposesProp   // a material that can be taken apart
{
    int ID = 0;
};

// What decomposing and inheriting take and bring, as config/stithy.xml has it.
class ExplodeInheriteHleper
{
public:
    static ExplodeInheriteHleper* getInstance();

    int getEquipMinLv() const;   // the lowest level of equipment that can be taken apart
    const std::vector<DecomposesProp>& getExplodeDecomposesProp() const { return m_decomposesProps; }

private:
    std::vector<DecomposesProp> m_decomposesProps;
};
