namespace Kestrova;

/// <summary>An achievement with its steps, which share a name and a ribbon: 10 tanks, then 100.</summary>
public sealed class AchievementSeries
{
    readonly AchievementStaticData[] steps;

    /// <summary>The place of the series among all series, which chooses the ribbon's pattern.</summary>
    readonly int number;

    /// <summary>The place of its group among all groups, which chooses the ribbon's colours.</summary>
    readonly int groupNumber;

    AchievementSeries(AchievementStaticData[] steps, int number, int groupNumber)
    {
        this.steps = steps;
        this.number = number;
        this.groupNumber = groupNumber;
    }

    public static List<AchievementSeries> All
    {
        get
        {
            var records = StaticDataFinder.GetAllAchievements();
            var groups = records.Select(record => record.group).Distinct().ToList();
            return [.. records.OrderBy(record => record.displayOrder).GroupBy(record => record.name)
                .Select((same, i) => new AchievementSeries([.. same], i, groups.IndexOf(same.First().group)))];
        }
    }

    public static AchievementSeries? FindByAnalyst(AnalystScript analyst) =>
        All.Find(series => Array.Exists(series.steps, step => step.pk == analyst.m_AchievementPK));

    public string Name => steps[0].name;
    public string Group => steps[0].group;
    public string Icon => steps[0].icon;
    public int StepCount => steps.Length;
    public int ReachedCount => steps.Count(step => PersistentDataManager.IsCompletedAchievement(step.pk));
    public bool IsComplete => ReachedCount == StepCount;

    /// <summary>The step that the player works on; the last one when all are reached.</summary>
    public AchievementStaticData Step => Array.Find(steps, step => !PersistentDataManager.IsCompletedAchievement(step.pk)) ?? steps[^1];

    /// <summary>What the step asks, as the player reads it: "Destroy 100 tanks".</summary>
    public string Goal
    {
        get
        {
            var usual = LocalizationPlatform.GetTranslatedText($"{Name}_Goal", "");
            var goal = LocalizationPlatform.GetTranslatedText($"{Name}_Goal_{GetStepNumber(Step)}", usual);
            return goal.Fill(Utility.FormatAmount(Step.primaryEventCondition?.target ?? 0));
        }
    }

    /// <summary>Key of the text that praises a reached step.</summary>
    public string GetPraiseKey(AnalystScript step) => $"{Name}_Reached_{GetStepNumber(step)}";

    int GetStepNumber(AchievementStaticData step) => Array.IndexOf(steps, step) + 1;

    /// <summary>The step's number, from 1.</summary>
    public int GetStepNumber(AnalystScript step) => Array.FindIndex(steps, candidate => candidate.pk == step.m_AchievementPK) + 1;

    /// <summary>The share of the step that is done, from 0 to 1, and the count behind it.</summary>
    public (float Share, int Count) Progress
    {
        get
        {
            var target = Step.primaryEventCondition?.target ?? 0;
            if (!GlobalAchievementManager.Self.TryGetAnalystFromAchievementPK(Step.pk, out var analyst))
                return (1, target);

            var share = Math.Clamp(analyst!.GetAnalystProgressAsPercent(), 0, 1);   // a fraction
            return (share, target - analyst.GetAnalystRemainingProgress());
        }
    }

    public void ShowRibbon(SceneObject o, int reached) => o.Box("Ribbon").Add<Ribbon>(ribbon =>
    {
        ribbon.ColourIndex = groupNumber;
        ribbon.PatternIndex = number;
        ribbon.Steps = StepCount;
        ribbon.ReachedSteps = reached;
    });
}
