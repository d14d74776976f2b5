/*
 * Lists the unwon missions of earlier chapters that keep a chapter locked, and offers to scroll
 * the mission screen to the first of them. Open passes on the locked mission, of which only the
 * tier matters; the popup's builder then collects the missing missions, so the list is as of the
 * opening.
 */
namespace Kestrova;

/// <summary>What is still to be won before a chapter opens, and the way there.</summary>
[InitializedAtStart]
public sealed class TierLockPopUpScript : PopUpBase
{
    public const string Name = "TierLockPopUp";

    /// <summary>Names of missing missions that are listed, at most.</summary>
    const int MaxNames = 6;

    static readonly Popup<MissionStaticData> popup = new(Name, (o, lockedMission) =>
    {
        var dialog = o.Add<TierLockPopUpScript>();
        // Sorted by tier first, and by whether they are open only within a tier. So the first
        // entry, which the main button leads to, belongs to the earliest unfinished chapter.
        var missing = FindMissingMissions(lockedMission.eTierNumber);
        var panel = o.Popup(PersistentDataManager.GetTierName((int)lockedMission.eTierNumber));
        panel.Paragraph("Lable_TierLockMsg", Look.PrimaryText);
        foreach (var mission in missing.Take(MaxNames))
            panel.IconText(mission.missionMode == GameMode.StoryMode ? "zombie" : "objective", mission.nameKey, colour: Look.PrimaryText);

        // With 9 missing missions, 6 are named and this line gets the number 3.
        if (missing.Count > MaxNames)
            panel.Text(LocalizationPlatform.FormatText("Label_AndMore", $"{missing.Count - MaxNames}"), colour: Look.SecondaryText);

        var answers = panel.Answers();
        answers.Button("Label_NotNow", key: Key.Escape).Clicked = () => dialog.OnExit();
        // When nothing is missing there is no place to lead to, so only the other answer is
        // offered.
        if (missing.FirstOrDefault() is { } next)
            answers.Button("Label_ShowMe", kind: ButtonKind.Main, key: Key.Enter).Grow().Clicked = () =>
            {
                dialog.OnExit();
                CanvasMissionScreen.Instance?.ScrollToPage(next.eTierNumber);
            };
    });

    public static void Open(MissionStaticData lockedMission) => popup.Open(lockedMission);

    /// <summary>Missions that still lock this tier. Those that can be flown now come first.</summary>
    static List<MissionStaticData> FindMissingMissions(eCampaignType tier) =>
    [
        .. StaticDataFinder.GetAllMissions()
            .Where(mission => mission.eTierNumber != eCampaignType.NONE && mission.eTierNumber < tier && mission.IsInThisVersion() && !mission.IsWon())
            .OrderBy(mission => mission.eTierNumber).ThenByDescending(mission => mission.IsOpen()),
    ];
}
