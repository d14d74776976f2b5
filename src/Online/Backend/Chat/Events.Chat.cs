/*
 * Holds the outcomes of BXManager.JoinChat: the chat server with the user's login, or the error.
 */
namespace Brevix;

public static partial class Events
{
    public static class Chat
    {
        public static readonly RequestSignal<ChatConnectionInfo> OnChatJoinSuccess = new();
        public static readonly RequestSignal<BXException> OnChatJoinFailed = new();
    }
}
