namespace Kestrova;

/// <summary>The drones and weapons that a flight requires. The player can buy all missing ones together.</summary>
sealed class RequiredGear(IReadOnlyList<GearStaticData> all, int discount = 0)
{
    /// <summary>Seconds for each mark at owned gear; they appear one after the other.</summary>
    const float MarkTime = 0.25f;

    public void Build(SceneObject o, string title, Action close)
    {
        var cost = GetPrice();
        var panel = o.Popup(title, PurchaseControls.WidthFor(cost));
        var row = panel.Row(20, Align.Stretch).Even();
        foreach (var (i, gear) in all.OrderBy(gear => gear is WeaponStaticData).ThenByDescending(gear => gear.IsOwned).Index())
            Show(row.Column(8), gear, i * MarkTime);

        var fullPrices = GetPrice(percentOff: 0).GetPayablePrices();
        if (discount > 0 && fullPrices.Count > 0)
        {
            var discountRow = panel.Row(10).Named("Discount");
            discountRow.Icon("star", 28, Look.Amber);
            discountRow.Text(LocalizationPlatform.FormatText("Event_Criteria_Discount", $"{discount}"), colour: Look.SecondaryText);
            foreach (var price in fullPrices)
                discountRow.IconAmount(Utility.GetCurrencySprite(price.CType), Utility.FormatAmount(price.getValue), Font.Label).IsStruckThrough = true;
        }

        panel.Costs(cost);
        if (discount > 0)
            panel.Add<PriceFall>(fall =>
            {
                fall.From = fullPrices;
                fall.To = cost.GetPayablePrices();
                fall.Delay = all.Count * MarkTime;
            });

        panel.AddPriceButtons(cost, "Label_Buy", close, currency =>
        {
            close();
            Buy(currency);
        });
    }

    static void Show(SceneObject o, GearStaticData gear, float delay)
    {
        o.LatePicture(gear.GetPicturePath()).Height(170);
        var line = o.Row(10, justify: Align.Centre);
        var mark = line.Icon(gear.IsOwned ? "check" : "lock", 26, gear.IsOwned ? Look.Good : Look.MutedText);
        var colour = mark.Colour;
        mark.Colour = colour.Alpha(0);
        _ = new Tween(mark, MarkTime, t => mark.Colour = colour.Alpha(t)) { Delay = delay, RealTime = true };
        line.Text(gear.nameKey, Font.Emphasis);
    }

    /// <summary>The missing gear that has a price in this currency.</summary>
    GearStaticData[] FindMissing(CurrencyType currency) => [.. all.Where(gear => !gear.IsOwned && gear.price.GetCurrencyValue(currency) > 0)];

    /// <summary>The price of all missing gear, in each currency.</summary>
    public PurchaseCost GetPrice() => GetPrice(discount);

    PurchaseCost GetPrice(int percentOff)
    {
        var total = new PurchaseCost();
        foreach (var currency in all.SelectMany(gear => gear.price.GetCurrencyList).Select(price => price.CType).Distinct())
            total.ReplaceValue(currency, ApplyDiscount(FindMissing(currency).Sum(gear => gear.price.GetCurrencyValue(currency)), percentOff));

        return total;
    }

    static int ApplyDiscount(int price, int percentOff) => (int)(price * ((100 - percentOff) / 100f));

    void Buy(CurrencyType currency)
    {
        var price = GetPrice().GetCurrencyValue(currency);
        using (PersistentDataManager.SaveTogether())
            if (PersistentDataManager.TryPurchase(currency, price, "EventCriteria", "EventCriteria_Sink", 1))
            {
                foreach (var gear in FindMissing(currency))
                {
                    var paid = ApplyDiscount(gear.price.GetCurrencyValue(currency), discount);
                    if (gear is RudidStaticData drone)
                    {
                        PersistentDataManager.UnlockRudid(drone.pk);
                        PersistentDataManager.SetDefaultLoadout(drone);
                        Rudid_Analytics_Adapter.TrackUnlockRudid(drone, currency, paid);
                    }
                    else
                    {
                        PersistentDataManager.UnlockWeapon(gear.pk);
                        Rudid_Analytics_Adapter.TrackUnlockWeapon(gear.pk, currency, paid);
                    }
                }

                return;
            }

        D_Panel_UpgradePopUp.CreateGoToStore(currency, price);
    }
}
