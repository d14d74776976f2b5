/*
 * Builds the popup that introduces a mission, and holds two helpers that the briefing popup uses
 * as well. The builder hands the inputs to the component first, then adds title, location and
 * goals, and last the button and the time bar that the component drains. Without a mission, only
 * an empty title, the button and the bar are left.
 */
namespace Kestrova;

[InitializedAtStart]
partial class D_Panel_IngameMissionInfo
{
    static readonly Popup<Inputs> popup = new("CanvasIngameMissionInfoPopup_UGUI", (o, inputs) =>
    {
        var dialog = o.Add<D_Panel_IngameMissionInfo>(p => p.inputs = inputs);
        var mission = inputs.Mission;
        var panel = o.Popup(mission?.nameKey ?? "");
        if (mission != null)
        {
            panel.IconText(Utility.GetSpriteType(mission.type), GetLocationText(mission));
            ListGoals(panel, mission, mission.InfoKey);
        }

        panel.Answers().Button("Label_Continue", kind: ButtonKind.Main, key: Key.Enter).Grow().Clicked += dialog.Continue;
        dialog.timeBar = panel.Bar(BarKind.Progress, 1).Height(8);
    });

    /// <summary>Lists the text of the briefing, unless the crew has read it out, and what else wins or loses the mission.</summary>
    public static void ListGoals(SceneObject panel, MissionStaticData? mission, string briefingTextKey, bool isBriefingReadOut = false)
    {
        var goals = HudGoal.GetRuleGoals();
        // Left out if a rule already has the same key, which would otherwise list the same
        // sentence twice.
        if (!isBriefingReadOut && !goals.Exists(goal => goal.TextOrKey == briefingTextKey))
            goals.Insert(0, new(briefingTextKey));

        // A missing or empty limit adds no goal, and neither does a mission of another mode.
        if (mission is { missionMode: GameMode.ChallengMode or GameMode.StoryMode } && MissionOutline.FromMission(mission).TimeLimit is { Length: > 0 } limit)
            goals.Add(new(limit, LosesMission: true));

        panel.Column(14).Named("Goals").Goals(goals);
    }

    /// <summary>Formats a line like "Defend, front line 3/14".</summary>
    public static string GetLocationText(MissionStaticData mission)
    {
        if (mission.missionMode == GameMode.DailyMissionMode)
            return "Label_DailyMission";

        if (mission.missionMode == GameMode.LEMode)
            return "LE_Info_Title_Label";

        if (mission.missionMode == GameMode.PVPMode)
            return "Label_Online";

        var isFrontLine = mission.missionMode == GameMode.ChallengMode;
        var count = PersistentDataManager.GetMissionCount(mission.missionMode, mission.eTierNumber);
        // Mission 3 of 14 gives "3/14" as the first argument and the translated type as the
        // second, so both headings must take them in that order.
        return LocalizationPlatform.FormatText(isFrontLine ? "L_IT_ingame_heading" : "L_LH_ingame_heading",
            $"{mission.missionPosition}/{count}", LocalizationPlatform.GetTranslatedText($"Label_{mission.type}"));
    }
}
