namespace Kestrova;

[Templates]
partial class D_Panel_StoryPopUp
{
    static readonly Popup<Ask> popup = new("StoryPopUp_UGUI", (o, ask) =>
    {
        SetMissionData(null);   // the next one may be about another
        var (it, mission) = (o.Add<D_Panel_StoryPopUp>(), ask.Mission ?? PersistentDataManager.GetCurrentMissionStaticData());
        var texts = IsOfEvent ? ask.Event?.modeData : null;
        var panel = o.Popup(texts?.ChapterHeading ?? mission?.nameKey ?? "");
        if (texts != null)
            panel.Paragraph(texts.MissionBriefing, Look.Text);
        else if (mission != null)
            panel.Picture($"Places/{mission.sceneArtName}", Fit.Cover).Height(240).Radius = 4;
        panel.Paragraph(texts?.MissionSummary ?? mission?.summaryKey ?? "");
        if (IsOfDay && DailyMissionManager.Instance.m_saveDta is { m_noOfTotlaAttempts: > 1 } day)
            panel.Fact("reload", string.Format(LocalizationPlatform.GetTranslatedText("Label_AttemptsLeft"),
                day.m_noOfAttempts, day.m_noOfTotlaAttempts));
        if (mission != null && PersistentDataManager.GetCompletedObjectivesForAMission(mission.pk) is { Count: > 0 })
            panel.Fact("check", "Mission_Completed", Look.Good);
        else if (!IsOfEvent)
            Pay(panel, mission);

        var answers = panel.Answers();
        answers.Button("Label_Back", key: Key.Escape).Clicked += it.Back;
        it.start = answers.Button("Label_Start", kind: ButtonKind.Main, key: Key.Enter).Grow();
        it.start.Clicked += it.Continue;
        if (!IsOfDay && Q_StateManager.activeScreen?.Name == CanvasMissionScreen.Name)
            it.DisableContinueBtn();   // that screen has its own
    }, new());

    static void Pay(SceneObject panel, MissionStaticData? mission)
    {
        if (IsOfDay && DailyMissionManager.Instance.m_saveDta.Price.GetCurrencyList is { Count: > 0 } ofDay)
            foreach (var pay in ofDay)
                PriceIconInfo.Build(panel).SetCurrencyPrice(pay);
        else if (mission?.objectiveReward is { } reward)
            panel.Rewards(reward.RewardItemList);
    }
}
