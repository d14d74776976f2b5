namespace Kestrova;

/// <summary>What is still to be won before a chapter opens, and the way there.</summary>
[Templates]
public sealed class TierLockPopUpScript : PopUpBase
{
    public const string Name = "TierLockPopUp";

    /// <summary>Names of missing missions that are listed, at most.</summary>
    const int MostNames = 6;

    static readonly Popup<MissionStaticData> popup = new(Name, (o, locked) =>
    {
        var it = o.Add<TierLockPopUpScript>();
        var missing = MissingFor(locked.eTierNumber);
        var panel = o.Popup(PersistentDataManager.GetTierName((int)locked.eTierNumber));
        panel.Paragraph("Lable_TierLockMsg", Look.Text);
        foreach (var mission in missing.Take(MostNames))
            panel.Fact(mission.missionMode == GameMode.StoryMode ? "zombie" : "objective", mission.nameKey, colour: Look.Text);

        if (missing.Count > MostNames)
            panel.Text(LocalizationPlatform.GetTranslatedText("Label_AndMore").Fill($"{missing.Count - MostNames}"), colour: Look.Text2);

        var answers = panel.Answers();
        answers.Button("Label_NotNow", key: Key.Escape).Clicked = () => it.OnExit();
        if (missing.FirstOrDefault() is { } next)
            answers.Button("Label_ShowMe", kind: ButtonKind.Main, key: Key.Enter).Grow().Clicked = () =>
            {
                it.OnExit();
                CanvasMissionScreen.Instance?.Turn(next.eTierNumber);
            };
    });

    public static void Open(MissionStaticData locked) => popup.Open(locked);

    /// <summary>Missions that still lock this tier. Those that can be flown now come first.</summary>
    static List<MissionStaticData> MissingFor(eCampaignType tier) =>
    [
        .. StaticDataFinder.GetAllMissions()
            .Where(mission => mission.eTierNumber != eCampaignType.NONE && mission.eTierNumber < tier && mission.IsShipped() && !mission.IsWon())
            .OrderBy(mission => mission.eTierNumber).ThenByDescending(mission => mission.IsOpen()),
    ];
}
