namespace Kestrova;

/// Shows how much the player has of a currency, and counts to the new amount when it changes.
public sealed class HUDCurrencyAnimtion : Component
{
    /// Seconds until the new amount is reached.
    public float AnimationTime = Look.CounterTime;

    PriceIconInfo PremiumCurrecy = null!;
    CurrencyType currency;
    int lastPremium, unseen;
    Tween? run;

    public static HUDCurrencyAnimtion Build(SceneObject o, Font? font = null)
    {
        var price = PriceIconInfo.Build(o, font);
        return price.Owner.Add<HUDCurrencyAnimtion>(it => it.PremiumCurrecy = price);
    }

    protected override void OnCreated() => Listen(MessageManagerScript.OnCurrencyAdjust, UpdateCurrency);

    public void OnInitialized(CurrencyType type) => OnInitializedPvpReward(type, 0);

    /// Leaves out 'unseen', which the player owns already, but hasn't been shown yet.
    public void OnInitializedPvpReward(CurrencyType type, int unseen)
    {
        (currency, this.unseen) = (type, unseen);
        PremiumCurrecy.SetIcon(type);
        run?.Kill();
        Show(Balance);
    }

    /// Adds an amount that the player has now been shown.
    public void PlayCurrencyAnin(int seen)
    {
        unseen -= seen;
        UpdateCurrency();
    }

    /// The place of the icon, to which coins fly, measured from the middle of the window.
    public Vector2 GetCoinTrans
    {
        get
        {
            var place = PremiumCurrecy.Label.Rect;
            var aside = (place.Size.X - place.Size.Y) / 2;
            return place.FromCentre - new Vector2(place.IsMirrored ? -aside : aside, 0);
        }
    }

    int Balance => PersistentDataManager.GetCurrencyOwned($"{currency}") - unseen;

    void UpdateCurrency()
    {
        var (from, to) = (lastPremium, Balance);
        run?.Kill();
        if (from != to)
            run = new(this, AnimationTime, t => Show((int)Math.Round(from + (to - from) * (double)t))) { Curve = Ease.Linear, RealTime = true };
    }

    void Show(int amount)
    {
        lastPremium = amount;
        PremiumCurrecy.Label.Amount = Utility.Amount(amount);
    }
}
