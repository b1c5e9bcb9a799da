#pragma once

union SDL_Event;

// What a real keyboard and a game pad do: they write into a text, or steer. Other events are passed over.
void obeyKeys(const SDL_Event& event);

// Keys go through the input method only while a text is written, and its list opens beside that text. To be
// called in each frame.
void followWriting();

// An input method holds the last word back until the writing ends, and hands it over behind the key that ends
// it. A finger ends it, too: when one comes down, the word is asked for, and comes before the next frame.
bool askForLastWord();   // false: nobody writes, or he types on already
void takeLastWord();     // if it has come
