using System.Text.Json.Serialization;

namespace Kestrova;

/// More for the same price on some days of each week.
public sealed class LiveOffer
{
    const int Week = 7;

    /// Key of a bundle of money.
    public string Product = "";

    /// 1.25 gives a quarter on top.
    public float CountFactor = 1;

    [JsonConverter(typeof(JsonStringEnumConverter<DayOfWeek>))]
    public DayOfWeek FirstDay;
    public int Days = 1;

    /// The offer's end on one of its days, null on other days. Both times are in seconds since 1970.
    public double? EndAt(double now)
    {
        var today = DateTime.UnixEpoch.AddSeconds(now).Date;
        var passed = (today.DayOfWeek - FirstDay + Week) % Week;
        return passed < Days ? (today.AddDays(Days - passed) - DateTime.UnixEpoch).TotalSeconds : null;
    }
}
