namespace Kestrova;

/// <summary>Bots for matches to which nobody else comes. They are about as good as the player.</summary>
public sealed partial class PhotonConnectionHandler
{
    const int FirstBotNumber = 2;

    /// <summary>How far the seeds of two bots are apart. They begin at half the room's seed, so that they can't overflow.</summary>
    const int SeedStep = 786;
    const int MaxStatistic = int.MaxValue - SeedStep;

    /// <summary>Chooses bots for a room; fewer when the player has met almost all of them.</summary>
    public List<PhotonPlayerData> GetBots(int serverTimestamp, int count, int seed, IReadOnlyCollection<string> ignoreList)
    {
        PVP_Bots.Init();
        PVP_BotsBehaviour.Init();
        if (seed < 1)
            seed = SeededRandom.CreateSeed();

        var roster = PVP_Bots.Instance?.GetBots(count, seed, ignoreList) ?? [];
        var plans = PVP_BotsBehaviour.Instance?.GetBotBehavoiurs(PersistentDataManager.TrophiesOwned(), count, seed) ?? [];
        if (plans.Count < roster.Count)
            plans = PVP_BotsBehaviour.Instance?.GetBotBehavoiurs(PVP_BotsBehaviour.eDifficluty.EASY, count, seed) ?? [];

        return [.. roster.Select((bot, i) => CreateMemberData(serverTimestamp, CreateDetails(i, bot, plans.ElementAtOrDefault(i)),
            CreateStatistics(i + FirstBotNumber, (int)(seed * 0.5f) + SeedStep * i)))];
    }

    static PVP_PlayerDetails CreateDetails(int i, PVP_BotDetails bot, PVP_BotBehaviour? plan)
    {
        var country = string.IsNullOrEmpty(bot.country) ? PersistentDataManager.GetCountry() : bot.country;
        return new(i + FirstBotNumber, bot.name, country, bot.picUrl, fbid: "", isBot: true, behvr: SerializePlan(i, plan));
    }

    /// <summary>A bot's plan as a text. Without one, a seed from which it is drawn later.</summary>
    static string SerializePlan(int i, PVP_BotBehaviour? plan) => plan != null
        ? new BotBehaviour(i + FirstBotNumber, decisions: plan.result, Rules?.NoOfChallenges ?? 0).Serialize()
        : $"{SeededRandom.CreateSeed()}";

    static PhotonPlayerStats CreateStatistics(int actorNumber, int seed)
    {
        var ownStats = PersistentDataManager.StatsPVP;
        var random = new SeededRandom(seed);
        return new(actorNumber, isBot: true)
        {
            s1 = Draw(ownStats.wins, 1, 5, MaxStatistic),
            s2 = Draw(PersistentDataManager.TrophiesOwned(), 100, 150, MaxStatistic),
            s3 = Draw(ownStats.avgMatchTimeTaken, 60, 120, 300),
            s4 = Draw(ownStats.avgCompletionRate, 30, 45, 70),
            s5 = Draw(ownStats.winStreak, 1, 5, 10),
        };

        // Draws a number between the player's own and half as much again, within limits.
        double Draw(double figure, int minStart, int minEnd, int maxEnd)
        {
            var start = (int)Math.Clamp(figure, minStart, MaxStatistic);
            var end = (int)Math.Clamp(Math.Max(figure, minStart) * 1.5, minEnd, maxEnd);
            return random.Next(Math.Min(start, end), Math.Max(start, end));
        }
    }
}
