namespace Kestrova;

/// <summary>What a mission, an achievement or a rank gives. Many of them share one record, so it mustn't be changed once it is loaded.</summary>
public sealed class RewardStaticData : StaticRecord, IStaticJsonGameData
{
    /// <summary>The currencies that the reward gives, not what it costs. Null when it gives none.</summary>
    public PurchaseCost? price;
    public int xp;
    public List<RewardItem> RewardItemList = [];

    protected override string RecordIdPrefix => "reward_";

    public void SetUpJsonData(RudidGameData data)
    {
        var row = (MissionRewardData)data;
        pk = row.pk;
        foreach (var item in row.Rewards.Select(Utility.GetRewardItem).OfType<RewardItem>())
            Add(item);
    }

    public void Add(RewardItem item)
    {
        RewardItemList.Add(item);
        loadCurrencyRewardItem(item);
    }

    public void loadCurrencyRewardItem(RewardItem item)
    {
        if (item is not CurrencyRewardItem currency)
            return;

        if (item._type == ContentItemType.XP)
            xp = item._quantity;
        else if (item._type != ContentItemType.Energy)
        {
            price ??= new();
            price.SetCurrency(currency._currencyType, item._quantity.ToString());   // adds an entry
        }
    }

    public int GetCashReward() => Math.Max(0, price?.GetCurrencyValue(CurrencyType.Standard) ?? 0);
    public int GetGoldReward() => Math.Max(0, price?.GetCurrencyValue(CurrencyType.Premium) ?? 0);
    public EnergyRewardItem? GetEnergyReward() => RewardItemList.OfType<EnergyRewardItem>().FirstOrDefault();

    public CurrencyType GetPrimaryCurrecyType => price?.GetCurrencyType(0) ?? CurrencyType.Max;
    public CurrencyType GetSecondaryCurrecyType => price?.GetCurrencyType(1) ?? CurrencyType.Max;
    public int getPrimaryCurrency => price?.getPrimaryCurrencyValue ?? 0;
    public int getSecondaryCurrency => price?.getSecondaryCurrencyValue ?? 0;

    public RewardStaticData ShallowCopy() => (RewardStaticData)MemberwiseClone();

    /// <summary>Makes a reward that gives only a share of the cash, rounded down, and nothing else.</summary>
    public RewardStaticData CopyCashShare(float share)
    {
        var part = new RewardStaticData();
        foreach (var item in RewardItemList.Where(item => item._type == ContentItemType.CurrencyStandard))
        {
            var copy = item.ShallowCopy();
            copy._quantity = (int)(share * item._quantity);
            part.Add(copy);
        }

        return part;
    }
}
