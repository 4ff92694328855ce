#pragma once
#include "services/Chat.h"
#include "social/chat/UIJoinChannelManager.layout.h"

// Asks for a private channel to make, or for one to join.
class UIJoinChannelManager : public layout::UIJoinChannelManager {
public:
    using Create = Action<Chat::ChannelKey, uint32_t /*capacity*/, string /*password*/>;
    using Join = Action<Chat::ChannelKey, string /*password*/>;

    void SetData(Create onCreateChannel, Join onJoinChannel);
    void OnClickCreateSend();
    void OnClickJoinSend();

private:
    Chat::ChannelKey Key() const;

    Create OnCreateChannel;
    Join OnJoinChannel;
};
