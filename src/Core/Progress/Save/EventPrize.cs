namespace Kestrova;

/// <summary>One thing that a live event owes the player, or has given them. Its key begins with that of the payment, and is the same on all their machines.</summary>
public sealed class EventPrize : BasePlayerData
{
    public string Name = "";
    public string Description = "";

    /// <summary>The picture of the place where the event was flown.</summary>
    public string Picture = "";

    /// <summary>The reward as a text for <see cref="Utility.GetRewardData"/>.</summary>
    public string Reward = "";

    /// <summary>In seconds since 1970.</summary>
    public long EventEnd;

    public bool IsPaid;
}
