namespace Kestrova;

/// <summary>Reads rewards from the texts and records of data files, and adds them up.</summary>
public static partial class Utility
{
    /// <summary>What the next victory pays: less once the mission was won.</summary>
    public static RewardStaticData? GetNextReward(MissionStaticData mission) =>
        PersistentDataManager.CheckMissionComplted(mission) ? mission.AfterMissionCompletedReward : mission.objectiveReward;

    /// <summary>Merges equal rewards, and adds up their amounts.</summary>
    public static List<RewardItem> MergeRewards(IEnumerable<RewardItem> items) =>
        [.. items.GroupBy(item => (item._type, item._itemName)).Select(same =>
        {
            var all = same.First().ShallowCopy();
            all._quantity = same.Sum(item => item._quantity);
            return all;
        })];

    /// <summary>Reads "item", "kind;item" or "kind;item;link;caption". Null when the text is none of these.</summary>
    public static RewardItem? GetRewardData(string? text)
    {
        var parts = text?.Split(';') ?? [];
        if (parts.Length is not (1 or 2 or 4))
            return null;

        var kind = parts.Length == 1 ? InboxItemType.REWARD : ParseEnum(InboxItemType.NONE, parts[0]);
        var reward = kind switch
        {
            InboxItemType.INFO => new() { _quantity = 1 },
            InboxItemType.REWARD => ReadItem(parts.Length == 1 ? parts[0] : parts[1]),
            _ => null,
        };
        if (reward is null)
            return null;

        reward._InboxItemtype = kind;
        reward._rewardString = text!;
        if (parts.Length == 4)
        {
            reward.URL = parts[2];
            reward.UrlText = parts[3];
        }

        return reward;
    }

    /// <summary>"type|item|quantity|level", all numbers. What is left out is 0.</summary>
    static RewardItem? ReadItem(string item)
    {
        int[] numbers = [.. item.Split('|').Select(number => ParseStrToInt(number, 0)), 0, 0, 0];
        var type = (ContentItemType)numbers[0];
        var itemNumber = numbers[1];
        var quantity = numbers[2];
        var level = numbers[3];
        if (type is < ContentItemType.CurrencyStandard or > ContentItemType.Energy)
            return null;

        RewardItem reward = type switch
        {
            ContentItemType.Zuvez => new RudidRewadItem { _RudidName = (RudidType)itemNumber, UpgradeLevel = level },
            ContentItemType.Weapon => new WeaponRewardItem { _WeaponName = (WeaponType)itemNumber, UpgradeLevel = level },
            ContentItemType.Gift => new GiftRewardItem { _GiftName = (GiftType)itemNumber },
            ContentItemType.Trophy => new(),
            ContentItemType.Energy => new EnergyRewardItem
            {
                _ModeType = (EnegyModeType)itemNumber,
                _Refilltype = (eEnergyRefillsTypes)level,
            },
            _ => new CurrencyRewardItem { _currencyType = convertCurrencyToContent(type) },
        };
        reward._type = type;
        reward._quantity = quantity;
        return reward;
    }

    public static RewardItem? GetRewardItem(HV_BaseRawRewardData data)
    {
        if (data.ItemCat is < ContentItemType.CurrencyStandard or > ContentItemType.XP)
            return null;

        RewardItem reward = data.ItemCat switch
        {
            ContentItemType.Zuvez => new RudidRewadItem { _RudidName = ParseEnum(RudidType.None, data.type) },
            ContentItemType.Weapon => new WeaponRewardItem { _WeaponName = ParseEnum(WeaponType.None, data.type) },
            ContentItemType.Gift => new GiftRewardItem { _GiftName = ParseEnum(GiftType.None, data.type) },
            ContentItemType.Energy => new EnergyRewardItem
            {
                _ModeType = ParseEnum(EnegyModeType.None, data.type),
                _Refilltype = ParseEnum(eEnergyRefillsTypes.None, data.subType),
            },
            _ => new CurrencyRewardItem { _currencyType = ParseEnum(CurrencyType.None, data.type) },
        };
        reward._type = data.ItemCat;
        reward._quantity = data.quantity;
        return reward;
    }

    public static RewardItem? GetRewardItem(RankRewardData rank, ContentItemType type) =>
        rank.Rewards.Find(reward => reward._type == type);

    /// <summary>A currency or full pools of energy as a record; null for anything else.</summary>
    public static HV_BaseRawRewardData? GetBaseReward(ContentItemType type, int quantity) => type switch
    {
        ContentItemType.CurrencyStandard or ContentItemType.CurrencyPremium or ContentItemType.BattleTokens
            or ContentItemType.Tickets => new() { ItemCat = type, type = type.ToString(), quantity = quantity },
        ContentItemType.Energy => new()
        {
            ItemCat = type,
            type = nameof(EnegyModeType.DefaultMode),
            subType = nameof(eEnergyRefillsTypes.ENERGY_REFILLS_MAX),
            quantity = quantity,
        },
        _ => null,
    };
}
