namespace Kestrova;

/// <summary>One thing in a bundle, and how many of it there are: usually, during a discount and during a live offer.</summary>
public sealed class ContentBundleItemStaticData
{
    public ContentItemType type;

    /// <summary>The name of the drone, weapon or gift; for energy, that of the pool.</summary>
    public string _subType1 = "";

    /// <summary>For energy: whether it is counted in units or in full pools, by the name of an <see cref="eEnergyRefillsTypes"/>.</summary>
    public string _subType2 = "";

    /// <summary>The usual number, without the bonus that <see cref="amount"/> may contain.</summary>
    public int _amount;

    /// <summary>The number during a live offer.</summary>
    public int _gowAmount;

    /// <summary>The number during a discount.</summary>
    public int _RelAmount;

    /// <summary>What a discount adds.</summary>
    public int BonusValue;
    public bool IsOnDiscount;

    /// <summary>Whether a live offer runs on the bundle.</summary>
    public bool GowOffer;

    /// <summary>Whether the bundle is sold out for this player. Discounts and offers don't count then.</summary>
    public bool IsPurchaseCap;

    public RudidStaticData? rudid;
    public WeaponStaticData? weapon;
    public GiftStaticData? gift;

    /// <summary>The number that a buyer gets now.</summary>
    public int amount
    {
        get
        {
            if (IsPurchaseCap)
                return _amount;

            if (GowOffer)
                return _gowAmount;

            return IsOnDiscount ? _RelAmount : _amount;
        }
    }

    public string OrgAmount => _amount.ToString("N0", LocalizationPlatform.Numbers);
    public string QuantityText() => amount.ToString("N0", LocalizationPlatform.Numbers);

    /// <summary>Sets the numbers for discounts and live offers to the usual one.</summary>
    public void Create()
    {
        _RelAmount = _amount;
        _gowAmount = _amount;
    }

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

    /// <summary>Adds a bonus to the number during a live offer.</summary>
    public void GowBounseAmount(float bonusPercent) => _gowAmount = (int)(_amount * bonusPercent / 100 + _amount);
}
