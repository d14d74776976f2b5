using Brevix;

namespace Kestrova;

/// <summary>A bot's plan for a match: which challenges it completes, and when.</summary>
public sealed class BotBehaviour
{
    const int HundredPercent = 100;
    const int ChanceToFail = 20;
    const int MinTimePercent = 85;
    const int MaxTimePercent = 98;

    readonly List<PVP_CHALLENGE_STATUS> statuses = [];

    /// <summary>When each challenge ends, in percent of the time allowed for it.</summary>
    readonly List<float> timePercents = [];
    readonly List<float> times = [];

    /// <summary>The bot's number in the room.</summary>
    public int an { get; set; }

    public IReadOnlyList<PVP_CHALLENGE_STATUS> Statuses => statuses;

    /// <summary>Seconds from the start of the match until each challenge ends. Empty before <see cref="Validate"/>.</summary>
    public IReadOnlyList<float> Times => times;

    /// <summary>Seconds for this challenge alone, the same on every machine.</summary>
    public float GetDuration(int index) => index == 0 ? times[0] : times[index] - times[index - 1];

    /// <summary>Makes a plan from decisions. Chance decides the challenges that have none.</summary>
    public BotBehaviour(int an, IReadOnlyList<PVP_BotDecision> decisions, int challenges)
    {
        this.an = an;
        var random = new SeededRandom(SeededRandom.CreateSeed());
        for (var i = 0; i < challenges; i++)
        {
            var decision = i < decisions.Count ? decisions[i] : DrawDecision(random, ChanceToFail);
            var isDone = decision.Status == PVP_BotDecision.eStatus.Completed;
            statuses.Add(isDone ? PVP_CHALLENGE_STATUS.Completed : PVP_CHALLENGE_STATUS.Failed);
            timePercents.Add(isDone ? decision.TimeRange : HundredPercent);
        }
    }

    /// <summary>Draws how a bot's challenge ends. <paramref name="chanceToFail"/> is in percent.</summary>
    public static PVP_BotDecision DrawDecision(SeededRandom random, int chanceToFail, bool canFail = true)
    {
        var hasFailed = random.Next(1, HundredPercent) < chanceToFail && canFail;
        return hasFailed ? new() : new(PVP_BotDecision.eStatus.Completed, random.Next(MinTimePercent, MaxTimePercent));
    }

    BotBehaviour() { }

    /// <summary>Calculates <see cref="Times"/>, and draws what the plan lacks. Checks nothing, despite the name. A failed challenge lasts for its whole time limit.</summary>
    public void Validate(IReadOnlyList<int> timeLimits)
    {
        var random = new SeededRandom(SeededRandom.CreateSeed());
        var sum = 0;
        times.Clear();
        for (var i = 0; i < timeLimits.Count; i++)
        {
            if (i >= statuses.Count)
                statuses.Add(random.Next(1, HundredPercent) < ChanceToFail ? PVP_CHALLENGE_STATUS.Failed : PVP_CHALLENGE_STATUS.Completed);

            if (i >= timePercents.Count)
                timePercents.Add(random.Next(MinTimePercent, MaxTimePercent));

            sum += statuses[i] == PVP_CHALLENGE_STATUS.Completed ? timeLimits[i] * (int)timePercents[i] / HundredPercent : timeLimits[i];
            times.Add(sum);
        }
    }

    public string Serialize() => WireJson.Write(new JsonMap { ["an"] = an, ["cs"] = statuses.ConvertAll(status => (int)status), ["cdt"] = timePercents });

    /// <summary>Null for a text that makes no sense: it has come from another player.</summary>
    public static BotBehaviour? Read(string text)
    {
        try
        {
            if (WireJson.Read(text) is not { } map)
                return null;

            var plan = new BotBehaviour { an = PhotonData.GetInt(map, "an") };
            plan.statuses.AddRange(map.GetList<long>("cs").Select(status => (PVP_CHALLENGE_STATUS)status));
            plan.timePercents.AddRange(map.Get<List<object?>>("cdt").Select(Convert.ToSingle));
            return plan;
        }
        catch (Exception problem) when (problem is FormatException or KeyNotFoundException or InvalidCastException or OverflowException)
        {
            return null;
        }
    }
}
