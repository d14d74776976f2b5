namespace Kestrova;

[InitializedAtStart]
partial class D_Panel_IngameMissionBrefing
{
    static readonly Popup<Inputs> popup = new("CanvasIngameMissionBrefingPopUp_UGUI", (o, inputs) =>
    {
        var dialog = o.Add<D_Panel_IngameMissionBrefing>(p => p.answer = inputs.Answer);
        var mission = PersistentDataManager.GetCurrentMissionStaticData();
        var panel = o.Popup(mission?.nameKey ?? "Label_Briefing", width: 1080);
        if (mission != null)
            panel.IconText(Utility.GetSpriteType(mission.type), D_Panel_IngameMissionInfo.GetLocationText(mission));

        var goals = HudGoal.GetRuleGoals();
        var speeches = FindSpeeches(inputs.BriefingTextKey).Where(speech => !goals.Exists(goal => goal.TextOrKey == speech.TextKey)).ToList();   // the goals below have those
        foreach (var (speaker, textKey) in speeches)
            speaker.AddSpeech(panel, textKey);

        panel.Hairline();
        var isBriefingReadOut = speeches.Exists(speech => speech.TextKey == inputs.BriefingTextKey);
        D_Panel_IngameMissionInfo.ListGoals(panel, mission, inputs.BriefingTextKey, isBriefingReadOut);
        panel.Answers().Button("Label_Start", kind: ButtonKind.Main, key: Key.Enter).Grow().Clicked += () => dialog.OnExit();
    });

    /// <summary>
    /// Finds what the cast says in a briefing: texts whose keys are the briefing's with a speaker's name behind it. Without any, the colonel reads
    /// the briefing out.
    /// </summary>
    static IEnumerable<(CrewMember Speaker, string TextKey)> FindSpeeches(string briefingTextKey) => CrewMember.All
        .Select(speaker => (Speaker: speaker, TextKey: $"{briefingTextKey}_{speaker.Name}"))
        .Where(speech => LocalizationPlatform.GetTranslatedText(speech.TextKey, "") != "")
        .DefaultIfEmpty((CrewMember.All[0], briefingTextKey));
}
