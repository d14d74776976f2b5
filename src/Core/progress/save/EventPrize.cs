namespace Kestrova;

/// One thing that a live event owes the player, or has given them. Its key names the payment, and is the same on all their machines.
public sealed class EventPrize : BasePlayerData
{
    public string Name = "", Description = "";

    /// The picture of the place where the event was flown.
    public string Picture = "";

    /// The reward as a text for `Utility.GetRewardData`.
    public string Reward = "";

    /// In seconds since 1970.
    public long EventEnd;

    public bool IsPaid;
}
