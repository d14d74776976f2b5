namespace Kestrova;

/// <summary>A drone of the catalogue.</summary>
public sealed partial class RudidStaticData : GearStaticData<ERudidStatType>
{
    public RudidType droenPkAsEnum = RudidType.None;
    public string RudidTextureName = "";

    /// <summary>The drone releases its flares by itself.</summary>
    public bool IsAutoFlare;

    /// <summary>Enemies don't see the drone before it fires.</summary>
    public bool CanHide => droenPkAsEnum == RudidType.DZ3;

    public readonly List<RudidStatUpgradeStaticData> upgradeStatLevels = [];
    public readonly List<RudidLoadoutStaticData> upgradeLoadoutLevels = [];

    protected override string RecordIdPrefix => "rudid_";

    public override void SetUpJsonData(RudidGameData data)
    {
        var row = (RudidStaticJsonData)data;
        HVAID = row.HVAID;
        SetUp(row, row.GameMode, row.category, row.attributes);
        droenPkAsEnum = Utility.ParseEnum(RudidType.None, pk);
        nameKey = $"Rudid_{pk}";
        descriptionKey = $"Rudid_Description_{pk}";
        RudidTextureName = $"graphic_{pk}";
        IsAutoFlare = Utility.ParseStrToBool(row.IsAutoFlare);
        minTier = row.minTier;
        maxTier = row.maxTier;
    }

    public override bool IsOwned => PersistentDataManager.isRudidUnlocked(pk);
    public override int CurrentUpgradeLevel => this.RudidData?.upgradeLevel ?? 0;

    public override bool IsMaxOut => this.RudidData?.IsMaxOut == true;
    public override string TextureName => RudidTextureName + (IsMaxOut ? "_Maxout" : "");
    public override string GetAssetsPath => $"Zuvez/{pk}{(IsMaxOut ? "_Maxout" : "")}";

    public RudidWeaponLevelPriceStaticData? GetRudidLevelUpgradeCost() => NextLevelPrice;

    /// <summary>The kinds of stats that the next upgrade improves, not their values. Null when nothing is left to improve.</summary>
    public List<ERudidStatType>? GetRudidLevelStatsList() => StatsOfLevel(CurrentUpgradeLevel + 1);

    /// <summary>The kinds of stats that the upgrade to a level improves, not their values. Null when it improves none.</summary>
    public List<ERudidStatType>? GetRudidLevelStatsList(int level) => StatsOfLevel(level);

    public bool ISMAxUpgradeDone() => IsFullyUpgraded;

    /// <summary>Sets only the drone's own level, to the last one, and whether it was sold fully upgraded. Its stats have levels of their own. Doesn't save.</summary>
    public void SetToFullUpgrade(PlayerRudidData playerRudid, bool isMaxOut)
    {
        playerRudid.upgradeLevel = MaxUpgrade;
        playerRudid.IsMaxOut = isMaxOut;
    }

    public int GetRudidMaxLevel() => MaxUpgrade;
    public float GetRudidMaxRating() => MaxRating;
    public float GetRudidCurrentRating() => CurrentRating;
    public float GetRudidNextRating() => NextRating;

    /// <summary>Whether upgrades can bring the drone to this rating.</summary>
    public bool isRudidHasThisRating(float rating) => rating <= MaxRating;
}
