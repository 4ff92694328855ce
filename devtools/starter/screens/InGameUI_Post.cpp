/*
 * Lists the mail that Post holds and redraws it at each change that Post reports. Init subscribes
 * once; each opening runs Fetch, which draws what is already known and then asks for the list. A
 * row keeps its mail's inDate, by which Receive claims the gifts.
 */
#include "devtools/starter/screens/InGameUI_Post.layout.h"

#include "core/Catalog.h"
#include "core/ui/UIManager.h"
#include "core/ui/popups/AlertUI.h"
#include "devtools/starter/screens/InGamePopupUI.h"
#include "social/post/Post.h"

class InGameUI_PostItem : public layout::InGameUI_PostItem {
public:
    void Receive() { Post->ReceiveItem(_inDate); }

    void Init(const BackendData::Post::PostItem& mail) try {
        _inDate = mail.inDate;
        postTitleText->text = mail.title;
        postContentText->text = mail.content;
        expirationDateText->text = mail.TimeLeft();
        string names;
        // One name a line; gifts unknown to the catalog are left out, and Trim cuts the last line
        // break.
        for (const Gift& gift : mail.items)
            if (auto item = catalog->FindItem(gift.itemID)) names += item->ItemName + "\n";
        postRewardText->text = Trim(names);
    } catch (const std::exception& error) {
        throw std::runtime_error(Text("InGameUI_PostItem : Init : {0}", error.what()));
    }

private:
    string _inDate;
};
COMPONENT(InGameUI_PostItem);

class InGameUI_Post : public layout::InGameUI_Post, public InGamePopupUI {
    void Init() override { Post->OnChange += {this, &InGameUI_Post::RefreshUI}; }
    void Open() override { Fetch(); }

    Routine Fetch() {
        // Lives in the coroutine's frame, so it lasts through the wait until Fetch ends, with or
        // without a fault.
        LoadingIcon icon;
        RefreshUI();
        string fault = co_await Post->GetPostList(Service::PostType::Rank, false);
        if (!fault.empty()) UI->AlertUI().OpenErrorUI("InGameUI_Post", "Open", fault);
    }

    void RefreshUI() override {
        _rows.Fill(Post->Dictionary(), [](auto& row, auto& entry) { row.Init(entry.second); });
        _noPostAlertText->SetActive(Post->Dictionary().empty());
    }
};
COMPONENT(InGameUI_Post);
