namespace Kestrova;

/// One thing in a bundle, with how many there are while an offer runs.
public sealed class ContentBundleItemStaticData
{
    public ContentItemType type;

    /// The drone, weapon or gift by name; of energy the pool and how it is counted.
    public string _subType1 = "", _subType2 = "";

    /// The plain number, and those during a live offer and a discount.
    public int _amount, _gowAmount, _RelAmount;

    /// What a discount adds.
    public int BonusValue;
    public bool IsOnDiscount, GowOffer, IsPurchaseCap;

    public RudidStaticData? rudid;
    public WeaponStaticData? weapon;
    public GiftStaticData? gift;

    public int amount => IsPurchaseCap ? _amount : GowOffer ? _gowAmount : IsOnDiscount ? _RelAmount : _amount;

    public string OrgAmount => _amount.ToString("N0", LocalizationPlatform.Numbers);
    public string QuantityText() => amount.ToString("N0", LocalizationPlatform.Numbers);

    public void Create() => _gowAmount = _RelAmount = _amount;

    /// Takes over the shop's terms.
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
