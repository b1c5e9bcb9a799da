/*
 * Renews two labels, traffic and delay, once a second while the node is on stage. Entering starts
 * the timer and leaving stops it, so both stay empty until the first tick.
 */
#include "ui/Shell/NetInfo.h"

#include "common/Texts.h"
#include "net/NetMediator.h"
#include "net/Timer.h"
#include "ui/widgets/texts/Caption.h"

namespace
{
constexpr int FontSize = 18, Gap = 20;
constexpr int ShortestDelay = 17;   // a frame
}

NetInfo* NetInfo::create()
{
    return created(new NetInfo);
}

bool NetInfo::init()
{
    setAnchorPoint({0.5f, 0});
    for (Label** label : {&m_delay, &m_traffic})
        put(this, *label = outlined("", FontSize, White)).anchor(0, 0);
    return m_traffic;
}

void NetInfo::onEnter()
{
    Node::onEnter();
    schedule(&NetInfo::updateView, 1);
}

void NetInfo::onExit()
{
    unschedule(&NetInfo::updateView);
    Node::onExit();
}

void NetInfo::updateView(float)
{
    NetMediator* net = NetMediator::getInstance();
    auto kilobytes = (net->getSendByte() + net->getRecvByte()) / 1024;
    m_traffic->setText(text(Text::Traffic) + std::to_string(kilobytes) + "kb");
    // The delay begins where the traffic text ends, so that text has to be set first.
    m_delay->setPositionX(m_traffic->getContentSize().width + Gap);

    int delay = std::max(int(Timer::getInstance()->getCurrentDelayTime()), ShortestDelay);
    m_delay->setText(text(Text::Delay) + std::to_string(delay) + "ms");
    // Measured last, when both texts are final; the anchor at half the width then keeps the
    // growing line centred.
    setContentSize({m_delay->getPositionX() + m_delay->getContentSize().width, FontSize});
}
