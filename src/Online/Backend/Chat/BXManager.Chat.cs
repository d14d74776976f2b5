namespace Brevix;

public sealed partial class BXManager
{
    /// <summary>Asks for the chat server and its channels. <paramref name="sess_ids"/> adds the channels of these matches.</summary>
    public static void JoinChat(BXUser user, List<string?>? sess_ids = null, string? TAG = null)
    {
        var request = BXRequest.Get($"chat/user/{user}/join", TAG);
        request.IsSecret = true;
        foreach (var id in sess_ids ?? [])
            request.Add("sess_id", string.IsNullOrEmpty(id) ? null : id);

        request.Send(Events.Chat.OnChatJoinFailed, reply =>
        {
            var info = ChatConnectionInfo.Read(reply.Get<JsonMap>("connect"));
            return () => Events.Chat.OnChatJoinSuccess.Raise(info, TAG);
        });
    }
}
