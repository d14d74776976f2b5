using System.Text.Json;

namespace Kestrova;

/// <summary>What a mission's plan tells a player who hasn't flown it yet: sentences on what wins and loses it, and its length.</summary>
public sealed record MissionOutline(string Goal, string[] Defeats, int Minutes)
{
    /// <summary>Seconds that the last wave usually lasts.</summary>
    const float LastWaveDuration = 50;

    /// <summary>What else must be done, and how often.</summary>
    public (string Text, string Count)[] MoreGoals { get; private init; } = [];

    /// <summary>The sentence on the time limit; empty without one. The list of a flight's goals leaves it out, as the clock shows it.</summary>
    public string TimeLimit { get; private init; } = "";

    /// <summary>Without a readable plan only the goal is known, and without its number.</summary>
    public static MissionOutline FromMission(MissionStaticData mission)
    {
        var plain = new MissionOutline(LocalizationPlatform.GetTranslatedText(mission.InfoKey, ""), [], 0);
        try
        {
            return Resources.Text(MissionScene.Folder + mission.sceneName) is { } text
                ? plain.WithPlan(MissionPlan.Parse(text, mission), mission.sceneName)
                : plain;
        }
        catch (Exception error) when (error is JsonException or FormatException)
        {
            return plain;   // the mission's scene reports it
        }
    }

    MissionOutline WithPlan(MissionPlan plan, string mission)
    {
        if (plan.Win is not [var goal, ..])
            return this;

        var isTimed = goal.When == WinCondition.TimeExpired;
        var arrivals = plan.Waves.SelectMany(waves => Timetable.Parse(waves.Times).Waves.Select(wave => GetStartSecond(waves, plan) + wave.At));
        var seconds = isTimed ? goal.Count : arrivals.DefaultIfEmpty().Max() + LastWaveDuration;
        var lessons = Lessons.Read().GetMissionLessons(mission);
        var canLose = lessons.Count == 0 || PersistentDataManager.IsMissionLearnt(lessons[0].chapter);
        var defeats = canLose ? plan.Lose : [];
        var goalText = FormatSentence($"{mission}_Goal", Goal, goal, isTimed);
        var defeatTexts = defeats.Select(GetDefeatText).Where(text => text != "");
        var minutes = (int)MathF.Round(seconds / 60, MidpointRounding.AwayFromZero);
        return new(goalText, [.. defeatTexts], minutes)
        {
            MoreGoals = [.. plan.Win.Skip(1).Where(rule => rule.Text != "").Select(rule => (rule.Text, Utility.FormatAmount((int)rule.Count)))],
            TimeLimit = defeats.Where(rule => rule.When == LossCondition.TimeExpired).Select(GetDefeatText).FirstOrDefault(""),
        };
    }

    /// <summary>Finds the mission's second at which these waves begin; 0 if the plan doesn't say.</summary>
    static float GetStartSecond(PlannedWaves waves, MissionPlan plan)
    {
        if (!waves.Wait)
            return 0;

        var starts = from trigger in plan.Triggers
                     from action in trigger.Do
                     where action.On.Contains(waves.Name)
                     select trigger.Second + action.After;
        return starts.Max() ?? 0;
    }

    static string GetDefeatText(PlannedLossRule rule) => rule.Count == 1
        ? LocalizationPlatform.GetTranslatedText($"LostIf_{rule.When}_One", "")
        : FormatSentence($"LostIf_{rule.When}", "", rule, rule.When == LossCondition.TimeExpired);

    static string FormatSentence(string key, string defaultValue, PlannedRule rule, bool isTime) =>
        LocalizationPlatform.GetTranslatedText(key, defaultValue)
            .Fill(isTime ? $"{(int)rule.Count / 60}:{(int)rule.Count % 60:D2}" : Utility.FormatAmount((int)rule.Count));
}
