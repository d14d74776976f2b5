namespace Kestrova;

/// <summary>Tells during play what the player has earned: points, combos, challenges, things that were gathered.</summary>
public sealed partial class CanvasHUDNotifications : Component
{
    /// <summary>Seconds between two checks of the challenges.</summary>
    const float TIME_CHALLENGES = 3;

    const float UnfoldTime = 0.25f;
    const float ReadingTime = 2.5f;

    public enum Outcome { Open, Complete, Failed }

    /// <summary>A challenge of the mission, and how its conditions stood at the beginning.</summary>
    public sealed class Challenge(AnalystScript analyst)
    {
        public readonly AnalystScript Analyst = analyst;
        public readonly bool WasMetAtStart = analyst.AreAllConditionsMet();
        public readonly List<bool> ConditionsMetAtStart = [.. analyst.GetConditionStates()];
        public Outcome Outcome;
    }

    /// <summary>Challenges that wait for the banner.</summary>
    readonly Queue<Challenge> challengesToDisplay = new();
    RunningTask? bannerTask;

    public List<Challenge> Challenges { get; private set; } = [];

    protected override void OnCreated()
    {
        Build();
        Every(TIME_CHALLENGES, CheckChallenges);
        Listen(MessageManagerScript.SetStatEventList, (stat, value, _) => OnSetStat(stat, value));
        Listen(MessageManagerScript.IncStatEventList, (stat, value, _) => OnIncStat(stat, value));
        Listen(MessageManagerScript.FloatingTextEventList, FloatingText);
        Listen(ResourceTriggerScript.OnResourceGatherEvent, OnResourceGathered);
    }

    /// <summary>Finds the mission's challenges: the mission is made after its HUD. Challenges of a match have a plate of their own.</summary>
    protected override void OnStarted() =>
        Challenges = PersistentDataManager.IsMatch ? []
            : [.. (MissionChallengeManager.Self.GetActiveAnalysts($"{PersistentDataManager.GetCurrentMission()}") ?? [])
                .Select(analyst => new Challenge(analyst))];

    protected override void OnFrame() => ShowScore();

    /// <summary>Finds challenges that have ended. A challenge has failed once a condition that was met at the beginning no longer is.</summary>
    void CheckChallenges()
    {
        foreach (var challenge in Challenges)
        {
            if (challenge.Outcome != Outcome.Open)
                continue;

            challenge.Outcome = GetOutcome(challenge);
            if (challenge.Outcome != Outcome.Open)
                challengesToDisplay.Enqueue(challenge);
        }

        if (bannerTask is not { HasEnded: false } && challengesToDisplay.Count > 0)
            bannerTask = StartTask(ShowChallenges());
    }

    static Outcome GetOutcome(Challenge challenge)
    {
        if (challenge.Analyst.AreAllConditionsMetInGame())
            return Outcome.Complete;

        var hasFailed = challenge.Analyst.CheckConditionStatesSeperately(challenge.ConditionsMetAtStart);
        return hasFailed ? Outcome.Failed : Outcome.Open;
    }

    /// <summary>Achievements wait while this is true: both have the same place.</summary>
    public bool IsShowingChallenge => objChallenge.Active;

    /// <summary>Shows one challenge after the other. One that was interrupted, because the HUD was hidden, is shown again.</summary>
    Steps ShowChallenges()
    {
        try
        {
            while (challengesToDisplay.TryPeek(out var challenge))
            {
                while (PersistentDataManager.IsShowNotification)
                    yield return NextFrame;   // an achievement is shown

                objChallenge.Active = true;
                var isWon = challenge.Outcome == Outcome.Complete;
                imageChallengeComplete.Icon = isWon ? "check" : "close";
                imageChallengeComplete.Colour = isWon ? Look.Good : Look.Bad;
                textChallenge.Value = StaticDataFinder.GetAchievementFromPK(challenge.Analyst.m_AchievementPK)?.name ?? "";
                challengeWords.Alpha = 0;
                yield return Until(new Tween(objChallenge, UnfoldTime, t => objChallenge.LocalScale = new(t, 1, 1)) { Curve = Ease.InOut });
                yield return Until(new Tween(objChallenge, UnfoldTime, t => challengeWords.Alpha = t));
                yield return Seconds(ReadingTime - UnfoldTime);
                _ = new Tween(objChallenge, UnfoldTime, t => challengeWords.Alpha = 1 - t);
                yield return Seconds(UnfoldTime / 2);
                yield return Until(new Tween(objChallenge, UnfoldTime, t => objChallenge.LocalScale = new(1 - t, 1, 1)) { Curve = Ease.InOut });
                objChallenge.Active = false;
                challengesToDisplay.Dequeue();
            }
        }
        finally
        {
            objChallenge.Active = false;
        }
    }
}
