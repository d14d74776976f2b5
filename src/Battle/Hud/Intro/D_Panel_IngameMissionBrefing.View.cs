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
        var speeches = FindSpeeches(inputs.OrderKey).Where(speech => !goals.Exists(goal => goal.TextOrKey == speech.TextKey)).ToList();   // the list of goals below has those
        foreach (var (speaker, textKey) in speeches)
            speaker.AddSpeech(panel, textKey);

        panel.Hairline();
        D_Panel_IngameMissionInfo.ListGoals(panel, mission, inputs.OrderKey, isOrderAlreadyShown: speeches.Exists(speech => speech.TextKey == inputs.OrderKey));
        panel.Answers().Button("Label_Start", kind: ButtonKind.Main, key: Key.Enter).Grow().Clicked += () => dialog.OnExit();
    });

    /// <summary>
    /// Finds what the cast says about an order: texts whose keys are the order's with a speaker's name behind it. Without any, the colonel reads
    /// the order out.
    /// </summary>
    static IEnumerable<(CrewMember Speaker, string TextKey)> FindSpeeches(string order) => CrewMember.All
        .Select(speaker => (Speaker: speaker, TextKey: $"{order}_{speaker.Name}"))
        .Where(speech => LocalizationPlatform.GetTranslatedText(speech.TextKey, "") != "")
        .DefaultIfEmpty((CrewMember.All[0], order));
}
