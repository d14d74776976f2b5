namespace Kestrova;

/// <summary>Nothing in the game uses this. Reports what statistics say about the platform's achievements, one after the other.</summary>
public sealed class Rudid_ExternalAchievementTracker : Component
{
    const int MaxQueueLength = 100;

    static readonly StatsKey infantry = StatsKey.Parse("AllSoldierEnemiesKilledByPlayer");

    readonly Queue<string> keysToReport = [];
    bool currentlyResolving;
    bool waitForNext;

    static IGameServices? Services => GlobalAccessor.Self.gameAchievementServices;

    protected override void OnCreated()
    {
        Owner.KeepAcrossScenes();
        Listen(MessageManagerScript.IncStatEventList, (stat, _, _) => TrackAchievement(StatsKey.Parse(stat)));
    }

    public void TrackAchievement(StatsKey stat)
    {
        if (stat != infantry)
            return;

        foreach (var key in new[] { AchievementKeys.achievementAntiinfantryI, AchievementKeys.achievementAntiinfantryIi, AchievementKeys.achievementAntiinfantryIii })
            if (Settings.Text($"{key}") is { Length: > 0 } id && keysToReport.Count < MaxQueueLength)
                keysToReport.Enqueue(id);
    }

    /// <summary>Reports the queued achievements. A second call while that is under way changes nothing.</summary>
    public void ResolveAchievements()
    {
        if (!currentlyResolving)
            StartTask(AsyncReportAchievements());
    }

    Steps AsyncReportAchievements()
    {
        currentlyResolving = true;
        yield return NextFrame;
        while (Services is { } services && keysToReport.TryPeek(out var id))
        {
            waitForNext = true;
            services.AchievementReportSuccess.Add(OnSuccess);
            services.AchievementReportFailed.Add(OnFailure);
            services.SubmitAchievementProgress(id, 1);
            while (waitForNext)
                yield return NextFrame;

            services.AchievementReportSuccess.Remove(OnSuccess);
            services.AchievementReportFailed.Remove(OnFailure);
            keysToReport.Dequeue();
        }

        currentlyResolving = false;
    }

    void OnSuccess(string id) => GoOn(id);
    void OnFailure(string id, string error) => GoOn(id);

    /// <summary>Only the answer about the queue's first entry counts: others report to the platform, too.</summary>
    void GoOn(string id)
    {
        if (id == keysToReport.Peek())
            waitForNext = false;
    }
}
