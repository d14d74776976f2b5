using Brevix;

namespace Kestrova;

/// A member says something: in the chat, to all who look into the clan, or that he has changed something about it.
public sealed class HV_ClanActivityMessage(HV_ClanActivity activity, HV_ChatMessage? said = null) : HV_ClanActivityData(activity)
{
    /// None of what wasn't said in the chat.
    public readonly HV_ChatMessage? Said = said;

    public string message => Said?.message ?? customData;

    protected override void Read(JsonMap said) => Clan.activities.MarkLatest(Activity);
}
