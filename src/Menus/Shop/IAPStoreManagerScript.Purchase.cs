namespace Kestrova;

partial class IAPStoreManagerScript
{
    /// <summary>Buys a bundle with the game's own money. Payment and goods are saved together, and the player always reads the result.</summary>
    public PurchaseResult InternalPurchaseRequest(string pk)
    {
        PopupSpawner.DeactiveLoadingOverLay();
        var bundle = StaticDataFinder.GetContentBundle(pk);
        var result = CheckPurchase(bundle);
        if (result == PurchaseResult.Success)
            PayAndGive(bundle!);

        StartTask(ShowResult(result, bundle));
        return result;
    }

    static PurchaseResult CheckPurchase(ContentBundleStaticData? bundle)
    {
        if (bundle is null)
            return PurchaseResult.Fail_PKNotFound;

        if (!IsForSale(bundle))
            return PurchaseResult.Fail_InternalPK;

        var canPay = PersistentDataManager.CanPurchase(bundle.GetCurrencyType(), (int)bundle.price);
        return canPay ? PurchaseResult.Success : PurchaseResult.Fail_NoFunds;
    }

    static bool SellsCurrency(ContentBundleStaticData bundle) => bundle.type
        is ContentBundleType.Standard or ContentBundleType.Premium or ContentBundleType.Tickets or ContentBundleType.BattleTokens;

    static bool IsForSale(ContentBundleStaticData bundle)
    {
        var isForRealMoney = bundle.GetCurrencyType() == CurrencyType.Max;
        if (isForRealMoney || bundle.isBundleAlreadyPurchase)
            return false;

        return bundle.type switch
        {
            ContentBundleType.Bundle or ContentBundleType.StarterPack or ContentBundleType.EnergyPack => bundle.items.Count > 0,
            ContentBundleType.SubscriptionPacks => SubscriptionData.FindByBundle(bundle.pk) is { isSubscriptionActive: false },
            _ => SellsCurrency(bundle) && bundle.items.Exists(item => CurrencyOf(item) != CurrencyType.Max),
        };
    }

    /// <summary>The currency that the player gets with an item; Max for other goods, energy among them.</summary>
    static CurrencyType CurrencyOf(ContentBundleItemStaticData item) =>
        item.type == ContentItemType.Energy ? CurrencyType.Max : Utility.convertCurrencyToContent(item.type);

    static void PayAndGive(ContentBundleStaticData bundle)
    {
        var currency = bundle.GetCurrencyType();
        var price = (int)bundle.price;
        var (sinkName, _) = Utility.GetSourceSinkType(currency, "Sink");
        using (PersistentDataManager.SaveTogether())
        {
            PersistentDataManager.AdjustCurrency($"{currency}", -price);
            PersistentDataManager.GowAdjustCurrency($"{currency}", -price, sinkName, $"{bundle.type}", 1);   // only reports the payment
            if (SellsCurrency(bundle))
                GiveMoney(bundle, price);
            else if (bundle.type == ContentBundleType.EnergyPack)
                bundle.items.ForEach(PlayerEnergyController.Instance.AddEnergy);
            else
                PersistentDataManager.GiveContentBundle(bundle, _isRestore: false);

            if (bundle.type == ContentBundleType.SubscriptionPacks)
                SubscriptionManager.StartSubscription(bundle);
        }

        bundle.CheckPurchaseCount();   // counted only after the goods: if the game ends in between, the player may buy once more
        Rudid4HVA.PurchaseVirtual("Purchase_IGO", bundle);
        Rudid_Analytics_Adapter.TrackPurchaseInformation(bundle);
        RudidFireBaseEvent.Premium_FunnelEvent("purchased");
        CanvasMenuMain.SaveGame();
    }

    static void GiveMoney(ContentBundleStaticData bundle, int price)
    {
        foreach (var item in bundle.items)
        {
            var bought = CurrencyOf(item);
            if (bought == CurrencyType.Max)
                continue;

            var (sourceName, source) = Utility.GetSourceSinkType(bought, "Source");
            PersistentDataManager.AdjustCurrency($"{bought}", item.amount);
            PersistentDataManager.GowAdjustCurrency($"{bought}", item.amount, sourceName, source, -price);
        }
    }

    static Steps ShowResult(PurchaseResult result, ContentBundleStaticData? bundle)
    {
        MessageManagerScript.ClosePopUp();
        PopupSpawner.ClosePleaseWait();
        yield return EndOfFrame;
        if (result == PurchaseResult.Fail_NoFunds)
            D_Panel_UpgradePopUp.CreateGoToStore(bundle!.GetCurrencyType(), (int)bundle.price);
        else if (result != PurchaseResult.Success)
            D_Panel_SimpleOk.Open("Label_Caution", "Label_PurchaseFailed");

        MessageManagerScript.PurchaseComplete(result == PurchaseResult.Success, bundle);
        MessageManagerScript.ContentBundleStaticDataRefresh();
    }
}
