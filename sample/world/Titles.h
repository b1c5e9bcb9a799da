/*
 * Lets other code give the hero a title, for good or for a time.
 */
#pragma once

class Connection;

namespace sample
{
void grantTitle(Connection& client, int id, int seconds = -1);   // -1: for ever
}
