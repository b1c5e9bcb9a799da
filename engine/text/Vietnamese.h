#pragma once

// A letter with one more accent, as some keyboards send them one by one; 0 when they make no letter.
char32_t compose(char32_t letter, char32_t accent);
