namespace Kestrova;

/// <summary>When a weapon is offered after a match, and for how much less.</summary>
public sealed class OneTimeOfferData
{
    /// <summary>Up to this place.</summary>
    public int Rank;

    /// <summary>At most <see cref="MaxOfferCount"/> offers within <see cref="TimeToShowOffer"/> hours.</summary>
    public double TimeToShowOffer;
    public int MaxOfferCount;

    /// <summary>Percent.</summary>
    public float Probabilty;

    /// <summary>Weapons that are offered before all others.</summary>
    public List<string> WeaponList = [];

    /// <summary>Percent for the first place, the second and so on.</summary>
    public List<int> Discount = [];
}
