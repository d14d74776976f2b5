using Brevix;

namespace Kestrova;

/// <summary>A member's message: in the chat, to the clan's news, or about a change of the clan.</summary>
public sealed class HV_ClanActivityMessage(HV_ClanActivity activity, HV_ChatMessage? chatMessage = null) : HV_ClanActivityData(activity)
{
    /// <summary>The message in the chat; null for the other two kinds.</summary>
    public readonly HV_ChatMessage? ChatMessage = chatMessage;

    public string message => ChatMessage?.message ?? customData;

    protected override void Read(JsonMap details) => Clan.activities.MarkMembersOutdated(Activity);
}
