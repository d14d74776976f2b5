namespace Kestrova;

/// <summary>What the player buys and changes.</summary>
public static partial class Rudid4HVA
{
    /// <summary>Reports that the shop or one of its tabs was opened. <paramref name="source"/> is what led to the shop; NONE for a tab.</summary>
    public static void StoreSection(string name, HVENUM source)
    {
        var hvaEvent = Param_21_25(name);   // the event holds the player's id and progress
        if (source != HVENUM.NONE)
        {
            hvaEvent[2] = (int)HVENUM.Screen_Home;
            hvaEvent.Put(3, "by", (int)source, $"{source}");
        }

        hvaEvent.Send();
    }

    /// <summary>A purchase with the game's own money. Sends one event for what the player gets, then one for what they pay.</summary>
    public static void PurchaseVirtual(string name, ContentBundleStaticData bundle)
    {
        StorePurchase(name + "_Content", bundle, HVENUM.SOURCE).Send();
        var hvaEvent = StorePurchase(name, bundle, HVENUM.SINK);
        var hasPurchaseLimit = bundle.paramConfig is { PurCnt.Length: > 0 };
        if (hasPurchaseLimit)
            hvaEvent.Put(16, "left", bundle.GetPurcahaseCountLeft).Put(17, "of", bundle.MaxPurchaseLimit);

        var currency = bundle.GetCurrencyType();
        if (currency is CurrencyType.Standard or CurrencyType.Premium)
            hvaEvent.AccountBalance(currency, change: -(int)bundle.price);

        hvaEvent.Send();
    }

    static HVAEvent PutBundle(this HVAEvent hvaEvent, ContentBundleStaticData bundle)
    {
        hvaEvent[2] = (int)HVENUM.Screen_Store;
        hvaEvent[4] = bundle.displayNameKey;
        return hvaEvent.Put(3, "bundle", bundle.pk.Split('.')[^1]);
    }

    static HVAEvent StorePurchase(string name, ContentBundleStaticData bundle, HVENUM flow)
    {
        var hvaEvent = Param_21_25(name, flow).PutBundle(bundle);
        hvaEvent[5] = HVAEvent.Code(true);
        var terms = bundle.paramConfig;
        if (terms?.IsOnDiscount == true && bundle.items.Count > 0)
            hvaEvent.Put(18, "more", bundle.items[0].BonusValue).Put(19, "bonus", terms.Bonus + "%").Put(20, "discount", terms.Discount + "%");

        foreach (var item in bundle.items)
            switch (item.type)
            {
                case ContentItemType.CurrencyStandard:
                    hvaEvent.AccountBalance(CurrencyType.Standard, change: item.amount);
                    break;
                case ContentItemType.CurrencyPremium:
                    hvaEvent.AccountBalance(CurrencyType.Premium, change: item.amount);
                    break;
                case ContentItemType.Energy:
                    hvaEvent.Put(6, "gets", item.amount).PutEnergy(7);
                    break;
                case ContentItemType.Zuvez when item.rudid is { } drone:
                    hvaEvent.PutGear(drone, drone.CurrentRating);
                    break;
                case ContentItemType.Weapon when item.weapon is { } weapon:
                    hvaEvent.PutGear(weapon, weapon.GetWeaponPreviousRating());
                    break;
            }

        return hvaEvent;
    }

    static void PutGear(this HVAEvent hvaEvent, GearStaticData gear, float rating) =>
        hvaEvent.Put(9, "", gear.HVAID, gear.pk).Put(10, "rated", rating).Put(12, "at most", gear.MaxRating);

    /// <summary>An offer was bought or closed.</summary>
    public static void MaxOutOffer(ContentBundleStaticData bundle, HVENUM action, int secondsLeft) => Param_21_25("Max_Out_Offer")
        .PutBundle(bundle).Put(5, "", (int)action, $"{action}").Put(13, "seconds left", secondsLeft).Send();

    /// <summary>Sent when the player presses the button, whether they can pay or not.</summary>
    public static void RudidWeaponUpgrade(string name, GearStaticData gear)
    {
        var hvaEvent = Param_21_25(name, HVENUM.SINK).Put(3, "", gear.HVAID, gear.pk).PutScreen(8)
            .Put(9, "rated", gear.CurrentRating).Put(10, "then", gear.NextRating).Put(11, "at most", gear.MaxRating);
        hvaEvent[4] = HVAEvent.Code(gear.IsMaxOut);
        if (gear.NextLevelPrice?.price.GetUpgradeCurrency() is { } price)
        {
            var balance = PersistentDataManager.GetCurrencyOwned($"{price.CType}");
            hvaEvent.Put(5, "owns", balance).Put(6, "costs", price.getValue);
            hvaEvent[7] = HVAEvent.Code(balance >= price.getValue);
            if (price.CType is CurrencyType.Standard or CurrencyType.Premium)
                hvaEvent.AccountBalance(price.CType, change: -price.getValue);
        }

        hvaEvent.Send();
    }

    /// <summary>Reports that the player equips a drone or a weapon, or only selects it to look at it.</summary>
    public static void InfoRudidWeapon(string name, GearStaticData gear, bool isEquip)
    {
        var hvaEvent = Param_21_25(name).Put(3, "", gear.HVAID, gear.pk).Put(6, "owned", gear.IsOwned).Put(11, "at most", gear.MaxRating);
        hvaEvent[4] = HVAEvent.Code(gear.IsMaxOut);
        hvaEvent[5] = HVAEvent.Code(gear.FitsTier((int)(PersistentDataManager.GetModeData?.CurrentTier ?? eCampaignType.NONE)));
        hvaEvent[7] = HVAEvent.Code(gear.IsOwned);
        if (!isEquip)
            hvaEvent.Put(8, "in use", gear == Drone || (gear is WeaponStaticData weapon && Drone?.GetLoadout()?.Contains(weapon.weaponPKAsEnum) == true));

        if (gear.IsOwned)
            hvaEvent.Put(9, "rated", gear.CurrentRating);

        hvaEvent.Send();
    }
}
