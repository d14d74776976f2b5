using System.Globalization;

namespace Kestrova;

/// Rewards that are there for a while, a day each.
public sealed class HV_RewardSetDataCollection
{
    /// The set's name in saves.
    public string SetKey = "set_0";

    /// The player's own time, unless they name a zone. The end no longer belongs to it.
    public string StartDate = "", EndDate = "";

    /// The number of sets for which this stands, one for each calendar month from the start on.
    public int Months;

    public List<HV_RawRewardData> DayRewards = [];

    public IEnumerable<DatedRewards> Dated()
    {
        var start = HV_DailyRewardConfig.Date(StartDate);
        if (Months < 1)
            return [new(SetKey, start, HV_DailyRewardConfig.Date(EndDate), DayRewards)];
        return Enumerable.Range(0, Months).Select(month => new DatedRewards(
            start.AddMonths(month).ToString("yyyy-MM", CultureInfo.InvariantCulture), start.AddMonths(month), start.AddMonths(month + 1), DayRewards));
    }
}
