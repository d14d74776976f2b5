namespace Kestrova;

/// An achievement, a challenge or the objective of a mission.
public class AchievementStaticData : StaticRecord, IStaticJsonGameData, IRelationConnected
{
    public string HVAID = "";

    /// The achievement's key with the platform's game service.
    public string googlePlayId = "";

    public int displayOrder = 1;
    public AchievementType type;

    /// The localisation key of its title.
    public string name = "";

    /// Where it stands on the profile: the localisation key of its group, and its icon.
    public string group = "", icon = "";

    /// The missions that bring what it needs; any one will do. Empty when it needs none.
    public List<string> comesWith = [];

    /// What is to be shot, by the name of its unit type.
    public string targetType = "";
    public DisplayType displayStats;

    /// The keys of the conditions, and the one whose progress is shown.
    public List<string> eventConditionPKs = [];
    public string primaryEventConditionName = "";
    public readonly List<EventConditionStaticData> eventConditionStaticDataList = [];
    public EventConditionStaticData? primaryEventCondition;

    /// The wave of enemies that it brings into its mission.
    public WaveStaticData? m_Wave;

    /// When progress begins and stops to count.
    public ActivationContext m_ActivateContext = ActivationContext.GameStart, m_DeactivateContext = ActivationContext.GameEnd;

    public string achievementRewardsPk = "";
    public RewardStaticData achievmentRewards = new() { price = new() };

    /// The key of the price for skipping the challenge.
    public string skipCostPk = "";
    public CurrencyCostStaticData challengeSkipCost = new();

    public bool DisplayStats => displayStats != DisplayType.DND;
    public bool DisplayProgress => displayStats == DisplayType.DisplayPoints;
    public bool DisplayCountdown => displayStats == DisplayType.CountDown;

    /// False while it waits for a later version of the game.
    public bool IsThere =>
        comesWith.Count == 0 || comesWith.Exists(key => Scene.CanLoad(StaticDataFinder.GetMission(key)?.sceneName ?? ""));

    public int XpReward => achievmentRewards.xp;
    public PurchaseCost? AchievemntPrice => achievmentRewards.price;

    public PurchaseCost? PurchaseSkipCost => skipCostPk != "" ? challengeSkipCost.price : null;
    public int CurrencySkipCost => challengeSkipCost.price.GetCurrencyValue(0);
    public CurrencyType CurrencySkipType => challengeSkipCost.price.GetCurrencyType(0);

    public void SetUpJsonData(RudidGameData data)
    {
        var row = (AchievementData)data;
        (pk, type, name, targetType) = (row.pk, RudidGameData.Named<AchievementType>(row.type), row.name_key, row.targets);
        (HVAID, displayOrder, skipCostPk) = (row.HVAID ?? "", row.display_order, row.skip_cost);
        googlePlayId = RudidGameData.IsKey(row.google_play_id) ? row.google_play_id : "";
        (group, icon, comesWith) = (row.group, row.icon, row.comes_with);
        (eventConditionPKs, primaryEventConditionName) = (row.event_conditions, row.primary_event_condition);
        achievementRewardsPk = row.reward;
        displayStats = Member(row.display_type, DisplayType.None);
        m_ActivateContext = Member(row.activate_context, ActivationContext.GameStart);
        m_DeactivateContext = Member(row.deactivate_context, ActivationContext.GameEnd);
    }

    static T Member<T>(string text, T otherwise) where T : struct, Enum =>
        Enum.TryParse<T>(text, out var value) ? value : otherwise;

    public void ConnectToRelation()
    {
        eventConditionStaticDataList.AddRange(eventConditionPKs.Select(Condition).OfType<EventConditionStaticData>());
        primaryEventCondition = Condition(primaryEventConditionName) ?? eventConditionStaticDataList.FirstOrDefault();
        if (StaticDataManager.GetItem(RudidStaticDataMap.REWARDKEY, achievementRewardsPk) is RewardStaticData reward)
            achievmentRewards = reward.ShallowCopy();
        if (StaticDataManager.GetItem(RudidStaticDataMap.CURRENCYCOSTKEY, skipCostPk) is CurrencyCostStaticData cost)
            challengeSkipCost = cost.ShallowCopy();
    }

    static EventConditionStaticData? Condition(string key) =>
        StaticDataManager.GetItem(RudidStaticDataMap.EVENTCONDITIONKEY, key) as EventConditionStaticData;
}
