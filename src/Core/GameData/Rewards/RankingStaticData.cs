namespace Kestrova;

/// <summary>A rank of the player.</summary>
public sealed class RankingStaticData : StaticRecord, IStaticJsonGameData, IRelationConnected, ISortable
{
    /// <summary>Begins the name of a rank's picture; the level follows. Nothing reads it.</summary>
    public const string RANK_SPRITE_PREFIX = "graphic_rudid_rank_";

    public int levelAsInt;
    public string displayName = "";

    /// <summary>The experience points that the rank needs.</summary>
    public int lowerThreshold;

    public string rankRewardsPk = "";
    public RewardStaticData rankRewards = new();

    protected override string RecordIdPrefix => "ranking_";

    public void SetUpJsonData(RudidGameData data)
    {
        var row = (RankingJsonData)data;
        pk = row.pk;
        levelAsInt = row.level;
        displayName = row.display_name;
        lowerThreshold = row.lower_threshold;
        rankRewardsPk = row.reward;
    }

    public void ConnectToRelation() => rankRewards =
        StaticDataManager.GetItem(RudidStaticDataMap.REWARDKEY, rankRewardsPk) as RewardStaticData ?? new() { price = new() };

    public int StandardReward => rankRewards.GetCashReward();
    public int PremiumReward => rankRewards.GetGoldReward();

    public int GetSortValue() => levelAsInt;
}
