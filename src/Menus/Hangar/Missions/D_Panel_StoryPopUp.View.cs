namespace Kestrova;

[InitializedAtStart]
partial class D_Panel_StoryPopUp
{
    static readonly Popup<Inputs> popup = new("StoryPopUp_UGUI", (o, inputs) =>
    {
        SetMissionData(null);   // the next popup must not show this mission again
        var dialog = o.Add<D_Panel_StoryPopUp>();
        var mission = inputs.Mission ?? PersistentDataManager.GetCurrentMissionStaticData();
        var texts = IsLiveEvent ? inputs.Event?.modeData : null;
        var panel = o.Popup(texts?.ChapterHeading ?? mission?.nameKey ?? "");
        if (texts != null)
            panel.Paragraph(texts.MissionBriefing, Look.PrimaryText);
        else if (mission != null)
            panel.Picture($"Places/{mission.sceneArtName}", Fit.Cover).Height(240).Radius = 4;

        panel.Paragraph(texts?.MissionSummary ?? mission?.summaryKey ?? "");
        if (IsDailyMission)
            ShowAttemptsAndTimeLeft(panel.Row(28), DailyMissionManager.Instance);

        if (mission != null && PersistentDataManager.GetCompletedObjectivesForAMission(mission.pk) is { Count: > 0 })
            panel.IconText("check", "Mission_Completed", Look.Good);
        else if (!IsLiveEvent)
            ShowRewards(panel, mission);

        var answers = panel.Answers();
        answers.Button("Label_Back", key: Key.Escape).Clicked += dialog.LeaveMission;
        dialog.startButton = answers.Button("Label_Start", kind: ButtonKind.Main, key: Key.Enter).Grow();
        dialog.startButton.Clicked += dialog.Continue;
        if (!IsDailyMission && Q_StateManager.activeScreen?.Name == CanvasMissionScreen.Name)
            dialog.DisableContinueBtn();   // that screen has its own
    }, new());

    static void ShowAttemptsAndTimeLeft(SceneObject row, DailyMissionManager dailyMission)
    {
        var attemptsLeft = dailyMission.m_saveDta.m_noOfAttempts;
        var allAttempts = dailyMission.m_saveDta.m_noOfTotlaAttempts;
        if (allAttempts > 1)
            row.IconText("reload", LocalizationPlatform.FormatText("Label_AttemptsLeft", $"{attemptsLeft}", $"{allAttempts}"));

        row.IconText("timer", LocalizationPlatform.FormatText("Label_TimeLeft", Utility.FormatDuration(TimeSpan.FromSeconds(dailyMission.TimeMgr.GetRemaingTime))));
    }

    static void ShowRewards(SceneObject panel, MissionStaticData? mission)
    {
        if (mission?.objectiveReward is { } reward)
            panel.Rewards(reward.RewardItemList);
    }
}
