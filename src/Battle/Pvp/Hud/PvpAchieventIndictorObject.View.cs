namespace Kestrova;

partial class PvpAchieventIndictorObject
{
    /// <summary>More steps than this melt into one bar.</summary>
    const int MaxSteps = 12;
    const float RefreshInterval = 0.2f;

    static readonly Font lineFont = new(22, Weight.SemiBold);

    Text count = null!;
    Text time = null!;
    ChallengeMarks challengeMarks = null!;
    Bar bar = null!;

    void Show(AchievementStaticData record)
    {
        Utility.DestroyTransformChild(Owner);
        Owner.Pad(20, 0);
        var target = record.primaryEventCondition!.target;
        var type = Utility.ParseEnum(UnitType.None, record.targetType);
        var row = Owner.Row(14).Height(58);
        row.Icon(Utility.GetSpriteType(type) ?? (TypeInfoScript.IsVehicle(type) ? "truck" : "soldier"), 32, Look.Amber);
        row.Text(PVP_ChallengesManager.Self.GetChallenge(analyst!.m_AchievementPK)?.GoalText ?? "", lineFont).Width(0).Grow().Wraps = true;
        count = row.Text("", lineFont);
        challengeMarks = row.ChallengeMarks(26);
        time = row.Text("", Font.Emphasis);
        bar = Owner.Bar(BarKind.Progress, 0, target <= MaxSteps ? target : 0).IgnoreLayout().Left(4).Right(0).Bottom(0).Height(10);
        ShowProgress();
    }

    protected override void OnEnabled() => Every(RefreshInterval, ShowProgress);

    void ShowProgress()
    {
        if (analyst is not { } tracker || actuallyFinished)
            return;

        count.Value = tracker.GetAnalystProgressAsString();
        bar.Value = tracker.GetAnalystProgressAsPercent();   // a fraction
        var secondsLeft = tracker.GetTimeThreshold() - (isRunning ? tracker.ElapsedTime : 0);
        time.Value = TimeSpan.FromSeconds(Math.Max(0, MathF.Ceiling(secondsLeft))).ToString(@"m\:ss");
        ShowTaskMarks();
    }

    void ShowTaskMarks() => challengeMarks.All = PVP_ChallengesManager.Self.MultiplayerData.MyPlayerGameState?.ChallengeStates ?? [];

    /// <summary>Shows how the challenge ended. That stays in sight until the next one comes.</summary>
    public void ShowOutcome()
    {
        AudioManagerScript.PlayAudioClipByName(failedMission
            ? AudioManagerScript.CLIP_PVP_Challenge_Fail : AudioManagerScript.CLIP_PVP_Challenge_Completed);
        ShowTaskMarks();
        count.Value = analyst!.GetAnalystProgressAsString();
        bar.Value = analyst.GetAnalystProgressAsPercent();
        Get<Plate>()!.Colour = failedMission ? Look.Bad : Look.Good;
        time.Colour = failedMission ? Look.Bad : Look.Good;
    }
}
