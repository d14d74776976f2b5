namespace Kestrova;

/// <summary>When a weapon is offered after a match, and for how much less.</summary>
public sealed class OneTimeOfferData
{
    /// <summary>The last place in a match that still gets an offer.</summary>
    public int Rank;

    /// <summary>The length, in hours, of the period in which the player gets at most <see cref="MaxOfferCount"/> offers.</summary>
    public double TimeToShowOffer;

    public int MaxOfferCount;

    /// <summary>The chance of an offer, in percent.</summary>
    public float Probabilty;

    /// <summary>Weapons that are offered before all others.</summary>
    public List<string> WeaponList = [];

    /// <summary>Percent off for the first place, the second and so on.</summary>
    public List<int> Discount = [];
}
