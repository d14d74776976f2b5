namespace Kestrova;

/// A rank of the player.
public sealed class RankingStaticData : StaticRecord, IStaticJsonGameData, IRelationConnected, ISortable
{
    /// Begins the name of a rank's picture; the level follows. Nothing reads it.
    public const string RANK_SPRITE_PREFIX = "graphic_rudid_rank_";

    public int levelAsInt;
    public string displayName = "";

    /// The experience from which it holds.
    public int lowerThreshold;

    public string rankRewardsPk = "";
    public RewardStaticData rankRewards = new();

    protected override string ClientIdPrefix => "ranking_";

    public void SetUpJsonData(RudidGameData data)
    {
        var row = (RankingJsonData)data;
        (pk, levelAsInt, displayName) = (row.pk, row.level, row.display_name);
        (lowerThreshold, rankRewardsPk) = (row.lower_threshold, row.reward);
    }

    public void ConnectToRelation() => rankRewards =
        StaticDataManager.GetItem(RudidStaticDataMap.REWARDKEY, rankRewardsPk) as RewardStaticData ?? new() { price = new() };

    public int StandardReward => rankRewards.GetCashReward();
    public int PremiumReward => rankRewards.GetGoldReward();

    public int GetSortValue() => levelAsInt;
}
