namespace Kestrova;

/// <summary>The bots that matches can have.</summary>
public sealed class PVP_Bots
{
    static readonly LoadedMatchFile<PVP_Bots> file = new("PVP_BotsData/PVP_Bots.json");

    public static PVP_Bots? Instance => file.Data;

    public List<PVP_BotDetails> bots { get; init; } = [];

    public static void Init() => file.Load();

    /// <summary>Chooses bots that the player hasn't met yet, the same for the same seed.</summary>
    public List<PVP_BotDetails> GetBots(int count, int seed, IEnumerable<string> ignoreList)
    {
        var metNames = ignoreList.ToHashSet();
        return SeededRandom.Take(bots.FindAll(bot => !metNames.Contains(bot.name)), seed, count < 1 ? bots.Count : count);
    }
}

/// <summary>The picture is one that the game draws. Without a country the bot comes from the player's own.</summary>
public sealed record PVP_BotDetails(string name, string picUrl, string country);
