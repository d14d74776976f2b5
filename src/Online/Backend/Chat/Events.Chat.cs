namespace Brevix;

public static partial class Events
{
    public static class Chat
    {
        public static readonly Outcome<ChatConnectionInfo> OnChatJoinSuccess = new();
        public static readonly Outcome<BXException> OnChatJoinFailed = new();
    }
}
