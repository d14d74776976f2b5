namespace Kestrova;

/// When a weapon is offered after a match, and for how much less.
public sealed class OneTimeOfferData
{
    /// Up to this place.
    public int Rank;

    /// At most 'MaxOfferCount' offers within 'TimeToShowOffer' hours.
    public double TimeToShowOffer;
    public int MaxOfferCount;

    /// Percent.
    public float Probabilty;

    /// Weapons that are offered before all others.
    public List<string> WeaponList = [];

    /// Percent for the first place, the second and so on.
    public List<int> Discount = [];
}
