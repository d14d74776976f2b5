namespace Kestrova;

/// <summary>How well bots play, for each strength of the player.</summary>
public sealed class PVP_BotsBehaviour
{
    public enum eDifficluty { EASY, MEDIUM, HARD }

    static readonly LoadedMatchFile<PVP_BotsBehaviour> file = new("PVP_BotsData/PVP_BotsBehaviour.json");

    public static PVP_BotsBehaviour? Instance => file.Data;

    public TrophiesRange TrophiesEasy { get; init; } = new();
    public TrophiesRange TrophiesMedium { get; init; } = new();
    public TrophiesRange TrophiesHard { get; init; } = new();
    public List<PVP_BotBehaviour> Easy { get; init; } = [];
    public List<PVP_BotBehaviour> Medium { get; init; } = [];
    public List<PVP_BotBehaviour> Hard { get; init; } = [];

    public static void Init() => file.Load();

    public List<PVP_BotBehaviour> GetBotBehavoiurs(ulong trophies, int count, int seed) => GetBotBehavoiurs(GetDifficulty(trophies), count, seed);

    eDifficluty GetDifficulty(ulong trophies)
    {
        if (trophies >= TrophiesHard.min)
            return eDifficluty.HARD;

        return trophies >= TrophiesMedium.min ? eDifficluty.MEDIUM : eDifficluty.EASY;
    }

    /// <summary>Chooses plans for bots. Without a seed any come, in any order.</summary>
    public List<PVP_BotBehaviour> GetBotBehavoiurs(eDifficluty difficulty, int count, int seed)
    {
        var all = difficulty switch { eDifficluty.HARD => Hard, eDifficluty.MEDIUM => Medium, _ => Easy };
        return SeededRandom.Take([.. all], seed < 1 ? SeededRandom.CreateSeed() : seed, count < 1 ? all.Count : count);
    }
}

/// <summary>A bot's decisions: <paramref name="result"/> has one for each challenge of the match.</summary>
public sealed record PVP_BotBehaviour(List<PVP_BotDecision> result);

/// <summary>Whether a bot completes a challenge.</summary>
/// <param name="TimeRange">Percent of the allowed time that the bot needs.</param>
public sealed record PVP_BotDecision(PVP_BotDecision.eStatus Status = PVP_BotDecision.eStatus.Failed, int TimeRange = 100)
{
    public enum eStatus { Completed, Failed }
}
