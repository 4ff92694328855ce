#pragma once
#include "services/Service.h"

namespace Embedded {

using Gifts = Map<int, int64_t>;  // the count of each item

ROW(Letter,
    string title;
    string content;
    Gifts items = {};
    double days = 7;
    Service::PostType type = Service::PostType::Admin;
);

ROW(Leaderboard,
    ENUM(Period, infinity, day, week);
    ENUM(Kind, user, guild);
    ROW(Bracket, int startRank; int endRank; int item; int count;);
    string uuid;
    string title;
    Kind kind;
    Period period;
    string table = {};
    string column = {};
    bool isWhole = false;
    int counter = 0;
    string mailTitle = {};
    vector<Bracket> rewards = {};
);

ROW(Rules,
    string appVersion;
    string clientAppId = "";
    string signatureKey = "";
    int guildCapacity;
    int channelCapacity;
    int resetHourInKorea;
    vector<string> reservedNicknames;
    Map<string, string> reportReasons;
);

// The events that begin anew every so many days. Their rows of BlossomEvent hold the first season.
ROW(Seasons,
    int days;
    vector<int> events;
);

// Of the community page: the chances of a draw, listed from its design table so that the article cannot fall behind it.
ROW(Odds, string table = {}; string item = {}; string count = {}; string weight = {};);

ROW(Article,
    int number;
    string title;
    string text;
    Odds odds = {};
    string button = {};
    string menuCode = {};
);

ROW(Board, int number; string title; vector<Article> articles;);

// How the operators have set up the service. It is read at every start, so an edit needs no new data folder.
struct World {
    explicit World(const string& folder);  // throws, naming file and field

    string folder;
    Rules rules;
    Seasons seasons;
    string terms, privacy;
    vector<Leaderboard> leaderboards;
    vector<Letter> welcomeMail;
    Map<string, Gifts> coupons;
};

// Refuses a member of `from` that `read` lacks: misspelt, it would be passed over.
void RefuseUnread(const Json& from, const Json& read);

template <class T> void ReadJsonFile(const string& path, T& to) {
    auto text = Files::Read(path);
    try {
        if (!text) throw std::runtime_error("it cannot be read");
        Json from = Json::Parse(*text);
        Read(from, to);
        RefuseUnread(from, Write(to));
    } catch (const std::exception& error) {
        throw std::runtime_error(Text("{0}: {1}", path, error.what()));
    }
}

}
