namespace Kestrova;

/// <summary>An achievement, a challenge or the objective of a mission.</summary>
public class AchievementStaticData : StaticRecord, IStaticJsonGameData, IRelationConnected
{
    public string HVAID = "";

    /// <summary>The achievement's key with the platform's game service.</summary>
    public string googlePlayId = "";

    public int displayOrder = 1;
    public AchievementType type;

    /// <summary>The text key of the title.</summary>
    public string name = "";

    /// <summary>The text key of the achievement's group on the profile.</summary>
    public string group = "";

    /// <summary>The achievement's icon on the profile.</summary>
    public string icon = "";

    /// <summary>The keys of the missions in which the achievement can be reached. Empty when it doesn't depend on certain missions.</summary>
    public List<string> comesWith = [];

    /// <summary>What is to be shot, by the name of its unit type.</summary>
    public string targetType = "";
    public DisplayType displayStats;

    /// <summary>The keys of the conditions.</summary>
    public List<string> eventConditionPKs = [];

    /// <summary>The key of the condition whose progress is shown.</summary>
    public string primaryEventConditionName = "";
    public readonly List<EventConditionStaticData> eventConditionStaticDataList = [];
    public EventConditionStaticData? primaryEventCondition;

    /// <summary>The wave of enemies that the achievement brings into its mission. Nothing sets one.</summary>
    public WaveStaticData? m_Wave;

    /// <summary>When progress begins to count.</summary>
    public ActivationContext m_ActivateContext = ActivationContext.GameStart;

    /// <summary>When progress stops counting.</summary>
    public ActivationContext m_DeactivateContext = ActivationContext.GameEnd;

    public string achievementRewardsPk = "";
    public RewardStaticData achievmentRewards = new() { price = new() };

    /// <summary>The key of the price for skipping the challenge.</summary>
    public string skipCostPk = "";
    public CurrencyCostStaticData challengeSkipCost = new();

    /// <summary>Whether screens are to show the progress.</summary>
    public bool DisplayStats => displayStats != DisplayType.DND;

    /// <summary>Whether the progress is shown as a bare count, without its target.</summary>
    public bool DisplayProgress => displayStats == DisplayType.DisplayPoints;

    public bool DisplayCountdown => displayStats == DisplayType.CountDown;

    /// <summary>Whether the achievement can be reached with the missions that this version of the game has.</summary>
    public bool IsAvailable =>
        comesWith.Count == 0 || comesWith.Exists(key => Scene.CanLoad(StaticDataFinder.GetMission(key)?.sceneName ?? ""));

    public int XpReward => achievmentRewards.xp;

    /// <summary>The cash and gold that the player gets for the achievement, not what it costs.</summary>
    public PurchaseCost? AchievemntPrice => achievmentRewards.price;

    public PurchaseCost? PurchaseSkipCost => skipCostPk != "" ? challengeSkipCost.price : null;
    public int CurrencySkipCost => challengeSkipCost.price.GetCurrencyValue(0);
    public CurrencyType CurrencySkipType => challengeSkipCost.price.GetCurrencyType(0);

    public void SetUpJsonData(RudidGameData data)
    {
        var row = (AchievementData)data;
        pk = row.pk;
        type = RudidGameData.ParseEnum<AchievementType>(row.type);
        name = row.name_key;
        targetType = row.targets;
        HVAID = row.HVAID ?? "";
        displayOrder = row.display_order;
        skipCostPk = row.skip_cost;
        googlePlayId = RudidGameData.IsKey(row.google_play_id) ? row.google_play_id : "";
        group = row.group;
        icon = row.icon;
        comesWith = row.comes_with;
        eventConditionPKs = row.event_conditions;
        primaryEventConditionName = row.primary_event_condition;
        achievementRewardsPk = row.reward;
        displayStats = Utility.ParseEnum(DisplayType.None, row.display_type);
        m_ActivateContext = Utility.ParseEnum(ActivationContext.GameStart, row.activate_context);
        m_DeactivateContext = Utility.ParseEnum(ActivationContext.GameEnd, row.deactivate_context);
    }

    public void ConnectToRelation()
    {
        eventConditionStaticDataList.AddRange(eventConditionPKs.Select(FindCondition).OfType<EventConditionStaticData>());
        primaryEventCondition = FindCondition(primaryEventConditionName) ?? eventConditionStaticDataList.FirstOrDefault();
        if (StaticDataManager.GetItem(RudidStaticDataMap.REWARDKEY, achievementRewardsPk) is RewardStaticData reward)
            achievmentRewards = reward.ShallowCopy();

        if (StaticDataManager.GetItem(RudidStaticDataMap.CURRENCYCOSTKEY, skipCostPk) is CurrencyCostStaticData cost)
            challengeSkipCost = cost.ShallowCopy();
    }

    static EventConditionStaticData? FindCondition(string key) =>
        StaticDataManager.GetItem(RudidStaticDataMap.EVENTCONDITIONKEY, key) as EventConditionStaticData;
}
