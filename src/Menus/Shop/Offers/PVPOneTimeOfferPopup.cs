namespace Kestrova;

/// <summary>
/// Offers a weapon of the last match at a discount, which is larger for a better place. It opens as a screen after the match, or else as a popup over the
/// home screen of matches.
/// </summary>
[InitializedAtStart]
public sealed class PVPOneTimeOfferPopup : Q_Panel
{
    const float PictureWidth = 430;
    const float PriceTime = 0.7f;
    const float DiscountTime = 1.25f;

    static readonly Template view = new(RUDID_PanelManager.TemplateFolder + PVP_MultiplayerData.GetScreenName(eScreen.OTOScreen), o =>
    {
        o.Add<BackKeyCapture>();
        var dialog = o.Add<PVPOneTimeOfferPopup>();
        if (StaticDataFinder.GetWeapon($"{Offers.m_DisplayWeapon}") is not { } weapon)
            return;

        var panel = o.Popup("", 1080).Pad(2, 4, 2, 36);
        var row = panel.Row(gap: 0, Align.Stretch);
        var picture = row.Box("Picture").Width(PictureWidth);
        picture.Box("Stripes").Fill().Add<Stripes>(s => s.Colour = Look.Control);
        picture.LatePicture(weapon.GetPicturePath()).Fill(24);
        var words = row.Column(20).Grow().Pad(40, 36, 40, 36);
        words.Text(weapon.nameKey, Font.Title);
        CrewMember.FindSpeaker("_Lexi")!.AddSpeech(words, LocalizationPlatform.FormatText("Offer_Flown", $"{Offers.Discount}"), emblemSize: 72);
        words.Hairline();
        ShowPlaces(words);
        dialog.ShowPrices(panel.Row(16, Align.Stretch).Pad(40, 0).Height(72).Named("Answers"), panel.Row(20, justify: Align.End).Pad(40, 0), weapon);
    });

    static OneTimeOfferManager Offers => OneTimeOfferManager.Instance;

    /// <summary>Shows the discount for each place, and marks the player's.</summary>
    static void ShowPlaces(SceneObject words)
    {
        foreach (var (index, percent) in Offers.RankWiseDiscount.Index())
        {
            var isOwn = index + 1 == Offers.m_currentmatchRank;
            var line = words.Row().Named($"Place{index + 1}").Height(40);
            line.Text($"Match_Place{index + 1}", isOwn ? Font.Emphasis : Font.Label, isOwn ? Look.PrimaryText : Look.SecondaryText);
            if (isOwn && PVP_ChallengesManager.Self.MultiplayerData.Me is { } me)
            {
                line.Emblem(me.Details, 40);
                line.YouTag();
            }

            line.FlexibleSpace();
            var discountText = line.Text($"−{Utility.FormatPercent(percent)}", isOwn ? Font.Emphasis : Font.Label, isOwn ? Look.Good : Look.SecondaryText);
            if (isOwn)
                _ = new Tween(discountText, DiscountTime, t => discountText.Value = $"−{Utility.FormatPercent((int)(percent * t))}") { Curve = Ease.Linear, RealTime = true };
        }
    }

    /// <summary>Shows the prices. The popup opens by itself, so the focus is on "Not now": Enter must not buy.</summary>
    void ShowPrices(SceneObject answers, SceneObject purse, WeaponStaticData weapon)
    {
        var no = answers.Button("Label_NotNow", key: Key.Escape);
        no.TakesFocusFirst = true;
        no.Clicked = AskToLeave;
        var isEarly = weapon.IsGrindCurrenyLock();
        var prices = (isEarly ? weapon.GetLockPrice() : weapon.price).GetPayablePrices().FindAll(price => !isEarly || price.CType != CurrencyType.Standard);
        var main = prices.Find(full => PersistentDataManager.CanPurchase(full.CType, ApplyDiscount(full.getValue)));
        purse.Text("Wager_Purse", Font.Label, Look.SecondaryText);
        foreach (var full in prices)
        {
            HUDCurrencyAnimtion.Build(purse, Font.Label).OnInitialized(full.CType);
            var price = ApplyDiscount(full.getValue);
            var icon = Utility.GetCurrencySprite(full.CType);
            var buy = answers.Button("Label_Buy").Named($"{full.CType}").Grow();
            if (full == main)
            {
                buy.Kind = ButtonKind.Main;
                buy.Key = Key.B;
            }

            buy.IsTooExpensive = !PersistentDataManager.CanPurchase(full.CType, price);
            buy.Clicked = () => TryPurchase(weapon, full.CType, price);
            _ = new Tween(buy, PriceTime, t => buy.IconAndAmount = (icon, Utility.FormatAmount((int)float.Lerp(full.getValue, price, t)))) { Curve = Ease.Linear, RealTime = true };
        }
    }

    static int ApplyDiscount(int amount) => (int)(amount - Offers.Discount / 100f * amount);

    void TryPurchase(WeaponStaticData weapon, CurrencyType currency, int price)
    {
        var noSource = $"{RudidHVAEnumClass.HVAEnum}";
        var isSold = GearSale.Sell(weapon, currency, price, noSource, "Weapon_Unlock_Sink", paid =>
        {
            PersistentDataManager.UnlockWeapon(weapon.pk);
            Rudid_Analytics_Adapter.TrackUnlockWeapon(weapon.pk, currency, paid);
        }, MakeRoomForShop);
        if (isSold)
            PurchaseCongrat.Open(weapon, Leave);
    }

    void AskToLeave() =>
        D_Panel_SimpleYesNo.Open("Offer_Leave_Title", "Offer_Leave_Body", Leave, yesLabel: "Label_Leave", noLabel: "Label_Back");

    bool IsScreen => Q_StateManager.self!.ActiveScreen == this;

    /// <summary>Makes room for the shop. The offer stands until the player has answered it.</summary>
    void MakeRoomForShop()
    {
        if (!IsScreen)
            OnClose();
    }

    void Leave()
    {
        Offers.HandlePopupConditions();   // counts the offer as shown
        if (IsScreen)
            PVP_MultiplayerData.GoTo(eScreen.Home);
        else
            OnClose();
    }
}
