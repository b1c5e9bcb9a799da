#pragma once

// The requests that features send, each as a function of its plain values.

void NET_RequestKeyArray();   // the keys that scramble packets
