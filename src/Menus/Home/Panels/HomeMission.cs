namespace Kestrova;

/// <summary>The mission to fly next: its place, what it takes and pays, and the way in.</summary>
static class HomeMission
{
    public static void Build(SceneObject o, MissionStaticData mission, Action toMissions, Action? fly)
    {
        var panel = o.Panel(GetTitle(mission), mission.IsInThisVersion() ? GetProgressText() : "").Grow();
        panel.Photo($"Places/{mission.sceneArtName}", mission.nameKey, 200).Height(0).Grow();
        panel.Paragraph(mission.summaryKey);
        ShowFacts(panel.Row(16), mission);
        var start = panel.Button(fly is null ? "Label_ToMissions" : "Label_Start", kind: ButtonKind.Main, key: Key.Enter).Height(72);
        start.Font = Font.PanelTitle;
        start.Clicked = fly ?? toMissions;
        if (fly != null)
            start.IconAndAmount = ("energy", $"{PlayerEnergyController.Instance.GerEnergyRequired(mission.missionMode)}");
    }

    static string GetTitle(MissionStaticData mission)
    {
        if (!mission.IsInThisVersion())
            return "Label_Soon";

        return mission.IsWon() ? "Label_FlyAgain" : "Label_NextMission";
    }

    static string GetProgressText()
    {
        var missions = CampaignProgress.Missions;
        return LocalizationPlatform.FormatText("L_Completed", $"{missions.Count(mission => mission.IsWon())}", $"{missions.Count}");
    }

    static void ShowFacts(SceneObject row, MissionStaticData mission)
    {
        if (!mission.IsInThisVersion())
        {
            row.IconText("timer", "Label_ComingSoon", Look.Amber);
            return;
        }

        if (!mission.IsOpen())
            row.IconText("lock", "Label_Locked");
        else if (MissionOutline.FromMission(mission).Minutes is > 0 and var minutes)
            row.IconText("timer", LocalizationPlatform.FormatText("Label_AboutMinutes", $"{minutes}"));

        if (Utility.GetNextReward(mission) is { } pay)
            row.Rewards(pay.RewardItemList.FindAll(item => item._type != ContentItemType.XP));
    }
}
