#include "ui/widgets/figures/UIAvatar.h"

UIAvatar* UIAvatar::create()
{
    return create({}, {});
}

UIAvatar* UIAvatar::create(const std::vector<int>&, const std::vector<int>&)
{
    NOT_BUILT("the hero's figure in a window");
    return nullptr;
}
