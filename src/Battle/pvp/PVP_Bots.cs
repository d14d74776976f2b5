namespace Kestrova;

/// The bots that matches can have.
public sealed class PVP_Bots
{
    sealed class Loaded
    {
        public PVP_Bots? It;
    }

    static readonly PerGame<Loaded> loaded = new();

    public static PVP_Bots? Instance => loaded.Value.It;

    public List<PVP_BotDetails> bots { get; init; } = [];

    public static void Init() => loaded.Value.It ??= MatchFile.Read<PVP_Bots>("PVP_BotsData/PVP_Bots.json");

    /// Chooses bots that the player hasn't met yet, the same for the same seed.
    public List<PVP_BotDetails> GetBots(int count, int seed, IEnumerable<string> ignoreList)
    {
        var known = ignoreList.ToHashSet();
        return SeededRandom.Take(bots.FindAll(bot => !known.Contains(bot.name)), seed, count < 1 ? bots.Count : count);
    }
}

/// The picture is one that the game draws. Without a country the bot comes from the player's own.
public sealed record PVP_BotDetails(string name, string picUrl, string country);
