using Brevix;

namespace Kestrova;

/// <summary>The data of one type of clan news.</summary>
public abstract class HV_ClanActivityData(HV_ClanActivity activity)
{
    /// <summary>The item that shows these data. A request and its gifts share one.</summary>
    public readonly HV_ClanActivity Activity = activity;

    /// <summary>The member whom the news is about: who joined, was promoted, or asks for something.</summary>
    public HV_User? user { get => Clan.GetMember(field?.userName) ?? field; set; }

    /// <summary>The member's role now; for a member who has left, their former role.</summary>
    public ClanRole role;

    /// <summary>The content that the game has posted, such as a message.</summary>
    public string customData = "";

    /// <summary>The tag of the request that posted the news.</summary>
    public string tag = "";

    protected HV_Clan Clan => Activity.Clan;

    internal void ReadAll(JsonMap details)
    {
        customData = details.GetText("customData");
        tag = details.GetText("tag");
        Read(details);
    }

    /// <summary>Reads the data. Also updates the clan's record, if that is older.</summary>
    protected abstract void Read(JsonMap details);

    /// <summary>The clan's member with this name, or a new record with the name alone.</summary>
    protected HV_User? Find(string userName) =>
        userName == "" ? null : Clan.GetMember(userName) ?? new() { userName = userName, clanId = Clan.id, clanName = Clan.name };
}
