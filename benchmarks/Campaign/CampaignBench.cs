/*
 * Plays two simulated campaigns that share a seed and differ in skill, then turns what the players
 * recorded into measures. Run waits until both have finished before it yields anything, so the
 * first measure takes as long as the slower campaign. GetMeasures reads only a player's records,
 * and Run adds two limits that apply to the good player alone.
 */
namespace Kestrova.Benchmarks.Campaign;

/// <summary>The whole campaign, played by a good player until live events open, and by one who is half as good until it is won.</summary>
static class CampaignBench
{
    const int MaxDays = 12;
    const int MaxDaysUntilEvents = 7;

    const double MaxHoursUntilMatches = 1;

    /// <summary>The longest time in which nothing new may happen.</summary>
    const double MaxWaitHours = 1.5;

    static readonly int[] milestones = [5, 10, 20, 30];

    public static IEnumerable<Measure> Run(int seed)
    {
        using var good = new CampaignPlayer(seed, 1);
        using var other = new CampaignPlayer(seed, AutoPlayer.HalfSkill);
        // A campaign can also end early, when a player is stuck on a mission. The rows below must
        // therefore cope with records that were never made.
        Parallel.Invoke(
            () => good.Play(until: player => player.HasWonAll && player.WhenEventsOpened != null, MaxDays),
            () => other.Play(until: player => player.HasWonAll, MaxDays));
        foreach (var measure in GetMeasures("good", good, maxFlights: 3).Concat(GetMeasures("half as good", other, maxFlights: 5)))
            yield return measure;

        // If events never opened, this gives day 13, which misses the limit of 7.
        yield return new("good: day on which live events open", good.WhenEventsOpened?.Day ?? MaxDays + 1, "", MaxDaysUntilEvents);
        yield return new("good: longest time without anything new", good.LongestWait.Hours, $"h, until {good.LongestWait.At:0.0}", MaxWaitHours);
    }

    static IEnumerable<Measure> GetMeasures(string playerName, CampaignPlayer player, int maxFlights)
    {
        foreach (var won in player.Won)
            yield return new($"{playerName}: {won.Mission}", won.Flights,
                $"flights {won.Cash,6} cash {won.Gold,4} gold  cannon {won.CannonRating,-3} of {won.RecommendedCannonRating,-3}  rank {won.Rank,2}  {won.Hours:0.0} h ",
                maxFlights);

        // A player with 12 victories gets rows for 5 and 10; the missing snapshots for 20 and 30
        // are null and skipped.
        foreach (var number in milestones)
            if (player.Won.ElementAtOrDefault(number - 1) is { } snapshot)
                yield return new($"{playerName}: after {number} missions", snapshot.Cash, $"cash, rank {snapshot.Rank}, {snapshot.Gear}");

        if (player.WhenEventsOpened is { } whenEventsOpened)
            yield return new($"{playerName}: at rank {whenEventsOpened.Rank}", whenEventsOpened.Cash, $"cash, {whenEventsOpened.Gold} gold, {whenEventsOpened.Gear}");

        yield return new($"{playerName}: missions won", player.Won.Count, "", player.Missions, AtLeast: true);
        // Infinity stands for matches that never opened, so the limit is missed.
        yield return new($"{playerName}: hours until matches open", player.WhenMatchesOpened?.Hours ?? double.PositiveInfinity, "", MaxHoursUntilMatches);
        // A value of 1 against a limit of 0 makes each fault a missed limit.
        foreach (var fault in player.Faults)
            yield return new($"{playerName}: {fault}", 1, "", 0);
    }
}
