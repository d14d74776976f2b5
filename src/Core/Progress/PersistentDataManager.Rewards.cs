namespace Kestrova;

/// <summary>All ways in which the player is given something. What is given is saved at once.</summary>
public static partial class PersistentDataManager
{
    /// <summary>True if the last drone that a subscription gave was new to the player; false if they owned it already.</summary>
    public static bool ISRudidRewardDelivered => state.Value.IsSubscriptionDroneNew;

    public static void AddRewardItemToPlayerInventory(RewardItem _item, string _sourceName)
    {
        using var _ = SaveTogether();
        switch (_item._type)
        {
            case ContentItemType.Zuvez or ContentItemType.Weapon:
                GiveReward(_item);
                break;
            case ContentItemType.Gift:
                AddGifts(_item._itemName, _item._quantity, _sourceName);
                break;
            case ContentItemType.Trophy:
                AdjustTrophies(_item._quantity);
                break;
            case ContentItemType.Energy when _item is EnergyRewardItem energy:
                PlayerEnergyController.Instance.AddEnergy(energy);
                break;
            case ContentItemType.XP:
                AdjustExperiencePoints(_item._quantity);
                break;
            case var type when IsMoney(type):
                AudioManagerScript.PlayAudioClip(MenuAudioClipTypes.CurrencyReward);
                AdjustCurrency(_item._itemName, _item._quantity);
                GowAdjustCurrency(_item._itemName, _item._quantity, _sourceName, _sourceName + "_Source", -1);   // only reports the gain
                break;
        }

        SavePlayerData();
    }

    static bool IsMoney(ContentItemType type) =>
        type != ContentItemType.Energy && Utility.convertCurrencyToContent(type) != CurrencyType.Max;

    /// <summary>Gives a drone or a weapon, at the reward's level or at the level that the player's own has, if that is higher.</summary>
    public static void GiveReward(RewardItem _item)
    {
        if (_item is WeaponRewardItem weaponItem && StaticDataFinder.GetWeapon(_item._itemName) is { } weapon)
        {
            UnlockWeapon(weapon.pk);
            if (weaponItem.UpgradeLevel > GetWeaponUpgradeLevel(weapon.pk))
                UpgradeWeaponStatsToLevel(weapon, weaponItem.UpgradeLevel);
        }
        else if (_item is RudidRewadItem droneItem && StaticDataFinder.GetRudid(_item._itemName) is { } drone)
        {
            UnlockRudid(drone.pk);
            if (droneItem.UpgradeLevel > GetRudidUpgradeLevel(drone.pk))
                UpgradeRudidStatsToLevel(drone, droneItem.UpgradeLevel);
        }
    }

    public static void AddAcheiementReward(AchievementStaticData _achievementToAdd)
    {
        const string reportName = "Achievement_Complete";
        using var _ = SaveTogether();
        var rewards = _achievementToAdd.achievmentRewards.RewardItemList;
        Rudid4HVA.PlayerAchievment(reportName, _achievementToAdd, null);
        foreach (var item in rewards)
            Rudid4HVA.PlayerAchievment(reportName, _achievementToAdd, item);

        foreach (var item in rewards)
            AddRewardItemToPlayerInventory(item, "Achivement");
    }

    public static void AddDailyRewardToPlayerInventory(HV_RawRewardData? rewardData)
    {
        using var _ = SaveTogether();
        foreach (var item in rewardData?.Rewards?.Select(Utility.GetRewardItem).OfType<RewardItem>() ?? [])
            AddRewardItemToPlayerInventory(item, "DailyReward");
    }

    /// <summary>Gives one reward of a subscription when it is bought, not each day, despite the name.</summary>
    public static void AddSubScriptionDailyRewardToPlayerInventory(HV_BaseRawRewardData _data)
    {
        if (IsMoney(_data.ItemCat))
            AdjustCurrency($"{Utility.convertCurrencyToContent(_data.ItemCat)}", _data.quantity);
        else if (_data.ItemCat == ContentItemType.Zuvez)
            state.Value.IsSubscriptionDroneNew = UnlockRudid(_data.type);
        else if (_data.ItemCat == ContentItemType.Weapon)
            UnlockWeapon(_data.type);
        else if (_data.ItemCat == ContentItemType.Gift)
        {
            AddGifts(_data.type, _data.quantity);
            SavePlayerData();
        }
    }
}
