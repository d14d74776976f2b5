namespace Kestrova;

/// One thing that a live event owes the player, or has given him. Its key names the payment, and is the same on all his machines.
public sealed class EventPrize : BasePlayerData
{
    public string Name = "", Description = "";

    /// Of the place where it was flown.
    public string Picture = "";

    /// As Utility.GetRewardData reads it.
    public string Reward = "";

    /// In seconds since 1970.
    public long EventEnd;

    public bool IsPaid;
}
