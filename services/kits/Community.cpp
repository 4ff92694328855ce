#include "services/Community.h"

#include "services/Csv.h"
#include "services/Settings.h"
#include "services/kits/Community.layout.h"
#include "services/kits/Kit.h"

using Embedded::Kit;

namespace Embedded {

static string TextOf(const Odds& odds) {
    if (odds.table.empty()) return {};
    const string& tables = LocalTransport::Current().server.options().tables;
    Map<string, string> names;
    for (auto& item : Csv::Read(tables + "/Item.csv").Items()) names[item["ItemID"].Text()] = item["ItemName"].Text();

    vector<Json> rows = Csv::Read(Text("{0}/{1}.csv", tables, odds.table)).Items();
    auto weightOf = [&](const Json& row) { return std::stod(row[odds.weight].Text()); };
    double total = 0;
    for (auto& row : rows) total += weightOf(row);
    string text = "\n";
    for (auto& row : rows)
        if (weightOf(row) > 0)
            text += Text("\n{0} x {1} : {2:.3g}%", names[row[odds.item].Text()], row[odds.count].Text(),
                         weightOf(row) / total * 100);
    return text;
}

}

class CommunityPanel : public layout::CommunityPanel {
public:
    Embedded::Board board;

    void Show(int chosen) {
        communityTitle->text = board.title;
        _articleTabs.FillSome(int(board.articles.size()), [&](Button& tab, int index) {
            tab.text = board.articles[index].title;
            tab.isOn = index == chosen;
        });
        _article = board.articles.at(chosen);
        articleTitle->text = _article.title;
        articleText->text = _article.text + Embedded::TextOf(_article.odds);
        articleScroll->box.scrolled = 0;
        articleButton->text = _article.button;
        articleButton->object.Parent()->SetActive(!_article.button.empty());
    }
    void FollowButton() { Community::OnMenuCode(_article.menuCode); }

private:
    Embedded::Article _article;
};
COMPONENT(CommunityPanel);

class InquiryWindow : public layout::InquiryWindow {
public:
    Routine Send() {
        if (Trim(inquiryInput->text).empty()) co_return;
        inquirySendButton->isPressable = false;
        Reply reply = co_await Service::SendInquiry(inquiryInput->text).Direct();
        inquirySendButton->isPressable = true;
        inquiryStateText->text = reply.IsSuccess() ? "문의가 접수되었습니다. 답변은 우편으로 보내 드립니다."
                                                   : "문의를 보내지 못했습니다. 잠시 후 다시 시도해 주세요.";
        if (reply.IsSuccess()) inquiryInput->text.clear();
    }
};
COMPONENT(InquiryWindow);

namespace {

struct CommunityKit : Owner {
    vector<Embedded::Board> boards;
    Ref<CommunityPanel> panel;

    CommunityKit() {
        Embedded::ReadJsonFile(Embedded::LocalTransport::Current().server.options().world + "/community.json", boards);
    }

    // The first article that is wanted, on its board.
    void Open(string_view what, auto isWanted) {
        for (auto& board : boards)
            for (size_t index = 0; index < board.articles.size(); ++index) {
                if (!isWanted(board, board.articles[index])) continue;
                if (!panel || !panel->IsActive()) panel = KitWindow::Open<CommunityPanel>();
                panel->board = board;
                return panel->Show(int(index));
            }
        LogError(Text("The community page has no {0}", what));
    }
};

}

void Community::Start() {
    Kit<CommunityKit>();
    Embedded::Step("Community.Start", Json::Record({{"productId", Settings::GetString("communityProductId")}}));
}

// It comes when the black has lifted, so that the player first sees where he is.
void Community::OpenHomeBanner() {
    auto& kit = Kit<CommunityKit>();
    kit.Open("articles", [](auto&, auto&) { return true; });
    if (!kit.panel) return;
    kit.panel->object.alpha = 0;
    Tween::Fade(kit.panel->object, 1, 0.4f, {.delay = 1.2f, .realTime = true});
}

void Community::OpenBoard(int number) {
    Kit<CommunityKit>().Open(Text("board {0}", number), [=](auto& board, auto&) { return board.number == number; });
}

void Community::OpenArticle(int number) {
    Kit<CommunityKit>().Open(Text("article {0}", number),
                             [=](auto&, auto& article) { return article.number == number; });
}

void Community::OpenInquiry() { KitWindow::Open<InquiryWindow>(); }

void Community::Close() {
    if (auto panel = Kit<CommunityKit>().panel; panel && panel->IsActive()) panel->Close();
}
