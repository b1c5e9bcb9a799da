#pragma once

#include "engine/text/Label.h"

// A prefix with minutes and seconds that count up or down by themselves while it is in the scene.
class TimerView : public Node
{
public:
    enum ETimeType
    {
        CountUp,
        CountDown   // to 0, and stays there
    };

    static TimerView* create(ETimeType type, const std::string& prefix, int seconds, const Color3& color);
    static std::string formatTimeBySecond(int seconds);   // "02:05"; whole hours are left out

    bool init(ETimeType type, const std::string& prefix, int seconds, const Color3& color);
    void onEnter() override;
    void onExit() override;
    void updateForSecond(float);

private:
    void show();

    ETimeType m_type = CountUp;
    std::string m_prefix;
    int m_seconds = 0;
    Label* m_label = nullptr;
};
