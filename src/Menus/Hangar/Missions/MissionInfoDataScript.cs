using SkiaSharp;

namespace Kestrova;

/// <summary>A mission's card: its story, what wins and loses it, who is new in it, and what it pays.</summary>
public sealed class MissionInfoDataScript : Component
{
    public void UpdateMissionData(MissionStaticData mission)
    {
        Utility.DestroyTransformChild(Owner);
        Owner.Paragraph(mission.summaryKey);
        BuildFacts(Owner, mission);
        if (GameUnitIntroController.Instance.GetDataForMission(mission.missionPkAsEnum) is { } introduction)
            Owner.Introduction(introduction, mission);

        if (Utility.GetNextReward(mission) is not { } reward)
            return;

        var rewards = Owner.Row();
        rewards.Text("Label_Rewards", Font.Label, Look.SecondaryText).Grow();
        rewards.Rewards(reward.RewardItemList);
    }

    /// <summary>Shows what wins and loses the mission; then how long it takes and whether it is won, or why it can't be flown.</summary>
    public static void BuildFacts(SceneObject o, MissionStaticData mission)
    {
        var facts = o.Column(8).Named("Facts");
        var outline = MissionOutline.FromMission(mission);
        AddLine(facts, "objective", Look.Amber, outline.Goal);
        foreach (var (text, count) in outline.MoreGoals)
            AddLine(facts, "objective", Look.Amber, text).Text(count, Font.Emphasis);

        foreach (var defeat in outline.Defeats)
            AddLine(facts, "warning", Look.Bad, defeat);

        if (!mission.IsOpen())
            AddLine(facts, "lock", Look.SecondaryText,
                mission.missionPkAsEnum == Mission.Story_T1_M1 ? "Label_StoryLocked" : "Label_MissionLocked");
        else if (!mission.IsInThisVersion())
            AddLine(facts, "timer", Look.Amber, "Label_ComingSoon");
        else if (outline.Minutes > 0)
        {
            var length = LocalizationPlatform.FormatText("Label_AboutMinutes", $"{outline.Minutes}");
            var line = AddLine(facts, "timer", Look.SecondaryText, length);
            if (mission.IsWon())
                line.IconText("check", "Label_Won", Look.Good, colour: Look.Good);
        }
    }

    /// <summary>Adds a row and returns it, so that the caller can add something at its end.</summary>
    static SceneObject AddLine(SceneObject facts, string icon, SKColor colour, string text)
    {
        var line = facts.Row(14).Named(text);
        line.Icon(icon, 28, colour);
        line.Text(text).Grow().Wraps = true;
        return line;
    }
}
