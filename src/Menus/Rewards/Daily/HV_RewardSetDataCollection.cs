using System.Globalization;

namespace Kestrova;

/// <summary>The rewards of a period, one for each of its days. With <see cref="Months"/>, the same for several months.</summary>
public sealed class HV_RewardSetDataCollection
{
    /// <summary>The set's name in saves.</summary>
    public string SetKey = "set_0";

    /// <summary>In the player's own time, unless it names a zone.</summary>
    public string StartDate = "";

    /// <summary>Exclusive. In the player's own time, unless it names a zone.</summary>
    public string EndDate = "";

    /// <summary>The number of sets for which this stands, one for each calendar month from the start on.</summary>
    public int Months;

    public List<HV_RawRewardData> DayRewards = [];

    public IEnumerable<DatedRewards> GetDatedRewards()
    {
        var start = HV_DailyRewardConfig.ParseDate(StartDate);
        if (Months < 1)
            return [new(SetKey, start, HV_DailyRewardConfig.ParseDate(EndDate), DayRewards)];

        return Enumerable.Range(0, Months).Select(month => new DatedRewards(
            start.AddMonths(month).ToString("yyyy-MM", CultureInfo.InvariantCulture), start.AddMonths(month), start.AddMonths(month + 1), DayRewards));
    }
}
