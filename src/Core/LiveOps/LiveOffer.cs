using System.Text.Json.Serialization;

namespace Kestrova;

/// <summary>More for the same price on some days of each week.</summary>
public sealed class LiveOffer
{
    const int DaysPerWeek = 7;

    /// <summary>Key of a bundle of money.</summary>
    public string Product = "";

    /// <summary>1.25 gives a quarter on top.</summary>
    public float CountFactor = 1;

    [JsonConverter(typeof(JsonStringEnumConverter<DayOfWeek>))]
    public DayOfWeek FirstDay;
    public int Days = 1;

    /// <summary>The offer's end on one of its days, null on other days. Both times are in seconds since 1970.</summary>
    public double? GetEnd(double now)
    {
        var today = DateTime.UnixEpoch.AddSeconds(now).Date;
        var passedDays = (today.DayOfWeek - FirstDay + DaysPerWeek) % DaysPerWeek;
        return passedDays < Days ? (today.AddDays(Days - passedDays) - DateTime.UnixEpoch).TotalSeconds : null;
    }
}
