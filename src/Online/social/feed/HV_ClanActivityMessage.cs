using Brevix;

namespace Kestrova;

/// <summary>A member's message: in the chat, to the clan's news, or about a change of the clan.</summary>
public sealed class HV_ClanActivityMessage(HV_ClanActivity activity, HV_ChatMessage? said = null) : HV_ClanActivityData(activity)
{
    /// <summary>The message in the chat; null for the other two kinds.</summary>
    public readonly HV_ChatMessage? Said = said;

    public string message => Said?.message ?? customData;

    protected override void Read(JsonMap said) => Clan.activities.MarkLatest(Activity);
}
