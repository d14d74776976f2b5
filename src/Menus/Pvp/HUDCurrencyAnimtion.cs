namespace Kestrova;

/// <summary>A counter: shows how much the player has of a currency, and counts to the new amount when it changes.</summary>
public sealed class HUDCurrencyAnimtion : Component
{
    /// <summary>Seconds until the new amount is reached.</summary>
    public float AnimationTime = Look.CounterTime;

    /// <summary>The icon and the amount, of any currency.</summary>
    PriceIconInfo PremiumCurrecy = null!;
    CurrencyType currency;

    /// <summary>The amount that is shown now, of any currency.</summary>
    int lastPremium;
    int unseenAmount;
    Tween? run;

    public static HUDCurrencyAnimtion Build(SceneObject o, Font? font = null)
    {
        var price = PriceIconInfo.Build(o, font);
        return price.Owner.Add<HUDCurrencyAnimtion>(animation => animation.PremiumCurrecy = price);
    }

    protected override void OnCreated() => Listen(MessageManagerScript.OnCurrencyAdjust, UpdateCurrency);

    /// <summary>Shows the balance of a currency.</summary>
    public void OnInitialized(CurrencyType type) => OnInitializedPvpReward(type, 0);

    /// <summary>Shows the balance of a currency without <paramref name="unseenAmount"/>, which the player owns already, but hasn't been shown yet.</summary>
    public void OnInitializedPvpReward(CurrencyType type, int unseenAmount)
    {
        currency = type;
        this.unseenAmount = unseenAmount;
        PremiumCurrecy.SetIcon(type);
        run?.Kill();
        Show(Balance);
    }

    /// <summary>Adds an amount that the player has now been shown.</summary>
    public void PlayCurrencyAnin(int seen)
    {
        unseenAmount -= seen;
        UpdateCurrency();
    }

    /// <summary>The place of the icon, to which coins fly, measured from the middle of the window.</summary>
    public Vector2 GetCoinTrans
    {
        get
        {
            var label = PremiumCurrecy.Label.Rect;
            var aside = (label.Size.X - label.Size.Y) / 2;
            return label.OffsetFromCentre - new Vector2(label.IsMirrored ? -aside : aside, 0);
        }
    }

    int Balance => PersistentDataManager.GetCurrencyOwned($"{currency}") - unseenAmount;

    void UpdateCurrency()
    {
        var from = lastPremium;
        var to = Balance;
        run?.Kill();
        if (from != to)
            run = new(this, AnimationTime, t => Show((int)Math.Round(from + (to - from) * (double)t))) { Curve = Ease.Linear, RealTime = true };
    }

    void Show(int amount)
    {
        lastPremium = amount;
        PremiumCurrecy.Label.Amount = Utility.FormatAmount(amount);
    }
}
