using Brevix;

namespace Kestrova;

/// What belongs to an activity of one type.
public abstract class HV_ClanActivityData(HV_ClanActivity activity)
{
    /// Of several about the same thing the one that is shown.
    public readonly HV_ClanActivity Activity = activity;

    /// Whom it concerns: who joined, was promoted, asks for something.
    public HV_User? user { get => Clan.GetMember(field?.userName) ?? field; set; }

    /// What he was before he left, and is else.
    public ClanRole role;

    /// The game's own.
    public string customData = "", tag = "";

    protected HV_Clan Clan => Activity.Clan;

    internal void ReadAll(JsonMap said)
    {
        (customData, tag) = (said.Said("customData"), said.Said("tag"));
        Read(said);
    }

    /// And changes what is known of the clan, if that is older.
    protected abstract void Read(JsonMap said);

    /// As the clan knows him, or by his name alone.
    protected HV_User? Find(string userName) =>
        userName == "" ? null : Clan.GetMember(userName) ?? new() { userName = userName, clanId = Clan.id, clanName = Clan.name };
}
