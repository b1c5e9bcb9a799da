#pragma once

#include "proto/GetFightNoticeProto.pb.h"

#include <functional>

class Connection;

namespace sample
{
using Readiness = proto::getFightNoticeProto::GetFightNotice;

// What the advice before a dungeon goes by beside the hero's equipment. A feature adds its part:
//     const Advised part([](Readiness& readiness) { readiness.add_star()->set_starlevel(level); });
struct Advised
{
    explicit Advised(std::function<void(Readiness& readiness)> add);
};

Readiness readiness();
void renewAdvice(Connection& client);   // after a change to a part
}
