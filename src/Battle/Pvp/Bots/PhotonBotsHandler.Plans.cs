using System.Globalization;

namespace Kestrova;

/// <summary>What each bot will do in the match.</summary>
public sealed partial class PhotonBotsHandler
{
    const int MaxNumberLength = 10;

    /// <summary>How many challenges a bot fails at most, and with which chance, in percent, it fails each.</summary>
    static readonly (int MaxFailures, int ChanceToFail) weakBot = (5, 30);
    static readonly (int MaxFailures, int ChanceToFail) strongBot = (4, 20);

    readonly List<BotBehaviour> plans = [];

    public int NumberOfBots => plans.Count;

    public BotBehaviour? FindPlan(int actorNumber) => plans.Find(plan => plan.an == actorNumber);

    /// <summary>Adds a bot's plan. Its details hold the plan, or the seed from which that is drawn.</summary>
    public void AddBot(PVP_PlayerDetails details)
    {
        if (details is not { an: > 0, IsBot: true } || FindPlan(details.an) != null)
            return;

        var text = details.behvr;
        var plan = text.Length > MaxNumberLength ? BotBehaviour.Read(text) : null;
        if (plan == null)
        {
            var seed = text.Length <= MaxNumberLength && int.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out var number)
                ? number : SeededRandom.CreateSeed();
            plan = GetRandomBehaviour(seed);
        }

        if (plan == null)
            return;

        plan.an = details.an;
        // Calculates when the bot ends each challenge.
        plan.Validate(timeLimits: [.. Match.missionChallengeList.Select(challenge => (int)(challenge.ChallengeAnalyst?.GetTimeThreshold() ?? 0))]);
        plans.Add(plan);
    }

    public void RemoveBot(int actorNumber) => plans.RemoveAll(plan => plan.an == actorNumber);

    /// <summary>Adds plans for new bots, and removes those of bots that a person has replaced.</summary>
    public void ReValidateBots()
    {
        if (PhotonManager.IsUserConnectedToRoom)
            foreach (var player in MultiplayerData.Players)
                UpdatePlan(player);
    }

    void UpdatePlan(PVP_Player player)
    {
        if (player.Details.IsBot)
            AddBot(player.Details);
        else
            RemoveBot(player.ActorNumber);
    }

    void OnPlayerConnected(RoomMember player, PhotonPlayerData data, bool hasRejoined)
    {
        if (!hasRejoined)
        {
            if (MultiplayerData.Find(player.Number) is { } existingPlayer)
                UpdatePlan(existingPlayer);
        }
        else if (player.IsLocal)
        {
            ReValidateBots();
            if (IsBattleShown)
                StartChallenges();
        }
    }

    /// <summary>Draws a plan; a positive seed gives the same one on every machine. In a short match, a bot may fail every challenge.</summary>
    public static BotBehaviour? GetRandomBehaviour(int seed)
    {
        var challenges = Match.m_PVPCurrentFightData?.NoOfChallenges ?? 0;
        if (challenges <= 0)
            return null;

        var random = new SeededRandom(seed < 1 ? SeededRandom.CreateSeed() : seed);
        var (maxFailures, chanceToFail) = random.Next(0, 2) == 0 ? weakBot : strongBot;
        var decisions = new List<PVP_BotDecision>();
        var failures = 0;
        for (var i = 0; i < challenges; i++)
        {
            if (Match.GetChallenge(i)?.ChallengeAnalyst == null)
                continue;

            var decision = BotBehaviour.DrawDecision(random, chanceToFail, canFail: failures < maxFailures);
            decisions.Add(decision);
            if (decision.Status != PVP_BotDecision.eStatus.Completed)
                failures++;
        }

        return new(0, decisions, decisions.Count);
    }
}
