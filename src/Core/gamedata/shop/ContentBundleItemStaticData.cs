namespace Kestrova;

/// <summary>One thing in a bundle, with how many there are while an offer runs.</summary>
public sealed class ContentBundleItemStaticData
{
    public ContentItemType type;

    /// <summary>The drone, weapon or gift by name; of energy the pool and how it is counted.</summary>
    public string _subType1 = "", _subType2 = "";

    /// <summary>The plain number, and those during a live offer and a discount.</summary>
    public int _amount, _gowAmount, _RelAmount;

    /// <summary>What a discount adds.</summary>
    public int BonusValue;
    public bool IsOnDiscount;
    public bool GowOffer;
    public bool IsPurchaseCap;

    public RudidStaticData? rudid;
    public WeaponStaticData? weapon;
    public GiftStaticData? gift;

    public int amount => IsPurchaseCap ? _amount : GowOffer ? _gowAmount : IsOnDiscount ? _RelAmount : _amount;

    public string OrgAmount => _amount.ToString("N0", LocalizationPlatform.Numbers);
    public string QuantityText() => amount.ToString("N0", LocalizationPlatform.Numbers);

    public void Create() => _gowAmount = _RelAmount = _amount;

    /// <summary>Takes over the shop's terms.</summary>
    public void SetValue(PmtParamConfig row)
    {
        if (row.Qty > 0)
            _amount = row.Qty;

        IsOnDiscount = row.IsOnDiscount;
        BonusValue = IsOnDiscount ? (int)(Utility.ParseStrToFloat(row.Bonus, 0) * _amount / 100) : 0;
        _RelAmount = _amount + BonusValue;
        if (!GowOffer)
            _gowAmount = _amount;
    }

    public void GowBounseAmount(float bonusPercent) => _gowAmount = (int)(_amount * bonusPercent / 100 + _amount);
}
