using Brevix;

namespace Kestrova;

/// The data of one type of clan news.
public abstract class HV_ClanActivityData(HV_ClanActivity activity)
{
    /// The item that shows these data. A request and its gifts share one.
    public readonly HV_ClanActivity Activity = activity;

    /// The member whom the news is about: who joined, was promoted, or asks for something.
    public HV_User? user { get => Clan.GetMember(field?.userName) ?? field; set; }

    /// The member's role now; for a member who has left, their former role.
    public ClanRole role;

    /// The game's own data.
    public string customData = "", tag = "";

    protected HV_Clan Clan => Activity.Clan;

    internal void ReadAll(JsonMap said)
    {
        (customData, tag) = (said.Said("customData"), said.Said("tag"));
        Read(said);
    }

    /// Reads the data. Also updates the clan's record, if that is older.
    protected abstract void Read(JsonMap said);

    /// The clan's member with this name, or a new record with the name alone.
    protected HV_User? Find(string userName) =>
        userName == "" ? null : Clan.GetMember(userName) ?? new() { userName = userName, clanId = Clan.id, clanName = Clan.name };
}
