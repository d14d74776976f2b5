namespace Kestrova;

/// <summary>The results: what was asked, how the player flew, what that has brought, and after a defeat a word of advice.</summary>
public sealed partial class CanvasHUDResultsProgress : Component
{
    const float SlideInTime = 0.5f;

    /// <summary>Figures and bars that run up to their values once the panel stands.</summary>
    readonly List<Tween> counters = [];

    static MissionManagerScript? MissionManager => MissionManagerScript.Instance;

    /// <summary>Shows the results. <paramref name="eventResult"/> is null unless the mission was flown for a live event.</summary>
    public void EnableProgress(MissionResult result, float duration, LiveEventResult? eventResult = null)
    {
        Owner.Active = true;
        Show(result, duration, eventResult);
        var from = new Vector3(Game.Current.Canvases.Size.X, 0, 0);
        Owner.LocalPosition = from;
        _ = new Tween(Owner, SlideInTime, t => Owner.LocalPosition = from * (1 - t)) { Curve = Ease.InOut, RealTime = true };
    }

    /// <summary>Lets a figure run up to its value, after those before it.</summary>
    void AnimateFigure(Action<float> show)
    {
        show(0);
        counters.Add(new(Owner, Look.CounterTime, show)
            { Delay = SlideInTime + counters.Count * Look.CounterTime / 3, Curve = Motion.Settle, RealTime = true });
    }

    protected override void OnFrame()
    {
        if (Keys.WasJustReleased(Key.MouseLeft))
            counters.ForEach(counter => counter.Finish());
    }

    /// <summary>Lists the objective, and behind it what else the HUD has listed.</summary>
    static List<HudGoal> GoalsOf(MissionResult result)
    {
        var objective = (result.NewlyCompletedObjective ?? result.Mission?.objective)?.name ?? MissionManager?.GetPrimaryObjectiveTextID() ?? "";
        var goals = HudGoal.GetRuleGoals();
        if (!goals.Exists(goal => goal.TextOrKey == objective))
            goals.Insert(0, new(objective));

        return goals;
    }

    /// <summary>Lists money and experience, then whatever else was given.</summary>
    static List<RewardItem> GainsOf(MissionResult result) =>
    [
        Gain(ContentItemType.CurrencyStandard, CurrencyType.Standard, result.Cash),
        Gain(ContentItemType.CurrencyPremium, CurrencyType.Premium, result.Gold),
        Gain(ContentItemType.XP, CurrencyType.XP, result.Experience),
        .. result.Items.Where(item =>
            item._type is not (ContentItemType.CurrencyStandard or ContentItemType.CurrencyPremium or ContentItemType.XP)),
    ];

    static CurrencyRewardItem Gain(ContentItemType type, CurrencyType currency, int amount) =>
        new() { _type = type, _currencyType = currency, _quantity = amount };

    static Picture? PictureOf(StructLoseReasionConfig advice) => advice.LoseImageKey == "" ? null
        : Resources.Picture("FailureImages/" + advice.LoseImageKey) ?? Resources.Picture(GameUnitIntroController.PlaceholderPath);
}
