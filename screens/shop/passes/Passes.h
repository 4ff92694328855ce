#pragma once
#include "tables/shop/Reward.h"

// The rules of claiming from a page of a pass. Each of its two tracks is claimed in the order of its steps.
namespace Passes {

using Page = Chart::Reward::Item;
enum Track { Normal, Premium };

const Page* GetFirstPage(MainType menu);  // that has something to claim or to reach; else the first of all

const vector<Chart::Reward::RewardItem>& GetRewards(const Page& page, Track track);
Map<int, float> Sum(const Page& page, Track track);  // of all its steps
bool IsClaimed(const Page& page, Track track, int step);
bool IsDue(const Page& page, Track track, int step);  // reached and unclaimed, on a track that the player has
string GetRefusal(const Page& page, Track track, int step);

// These save. False: nothing was claimed.
bool Claim(const Page& page, Track track, int step);
bool ClaimAll(const Page& page);

}
