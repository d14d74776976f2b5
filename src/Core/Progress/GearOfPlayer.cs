namespace Kestrova;

/// <summary>What the shop's drones and weapons are to this player: locked or open, dearer or not, and at which level.</summary>
public static class GearOfPlayer
{
    /// <summary>The highest price. Beyond it, rounding could overflow.</summary>
    const int MaxPrice = 2_000_000_000;

    extension(GearStaticData gear)
    {
        public bool IsLevelLocked => gear is { paramConfig: not null, L_Unlock: > 0 } && gear.MissingLevels > 0;
        public bool IsTierLocked => gear is { paramConfig: not null, T_Unlock: > 0 } && PersistentDataManager.MaxStoryTier < gear.T_Unlock;

        /// <summary>Whether the player's level or tier is still too low for this: they can only buy it early, at a higher price.</summary>
        public bool IsGrindCurrenyLock() => gear.IsLevelLocked || gear.IsTierLocked;

        float TierSurchargePercent => HVGameVariable.Instance.GetPremiumPercentage(gear.T_Unlock, PersistentDataManager.MaxStoryTier);
        int MissingLevels => gear.L_Unlock - PersistentDataManager.GetPlayerLevel();

        /// <summary>The surcharge for buying gear before it unlocks, in percent.</summary>
        float SurchargePercent
        {
            get
            {
                if (gear.IsTierLocked)
                    return gear.TierSurchargePercent;

                return gear.IsLevelLocked ? HVGameVariable.Instance.PlayerLevelWiseImportPremium * gear.MissingLevels : 0;
            }
        }

        /// <summary>The price with the surcharge, which applies only to the second currency.</summary>
        public PurchaseCost GetLockPrice()
        {
            var amount = gear.price.getSecondaryCurrencyValue;
            if (gear.IsGrindCurrenyLock())
                amount = PersistentDataManager.RoundOff((int)Math.Min(amount + (long)(gear.SurchargePercent / 100 * amount), MaxPrice));

            var cost = new PurchaseCost();
            cost.SetCurrency(gear.price.GetCurrencyType(0), gear.price.getPrimaryCurrencyValue.ToString());
            cost.SetCurrency(gear.price.GetCurrencyType(1), amount.ToString());
            return cost;
        }

        public string GetPremimumPercent()
        {
            if (gear.IsTierLocked)
                return $"{gear.TierSurchargePercent}%";

            return gear.IsLevelLocked ? $"{gear.MissingLevels}%" : "";   // the levels themselves, not the surcharge
        }
    }

    extension(WeaponStaticData weapon)
    {
        /// <summary>The player's copy of the weapon; null when they have none.</summary>
        public PlayerWeaponData? WeaponData => PersistentDataManager.GetPlayerWeaponData(weapon.pk);

        public bool ISWeaponLevelLock() => weapon.IsLevelLocked;
        public bool ISWeaponTireLock() => weapon.IsTierLocked;

        public void SetWeponToLevel(int level) => PersistentDataManager.UpgradeWeaponStatsToLevel(weapon, level);
    }

    extension(RudidStaticData drone)
    {
        /// <summary>The player's copy of the drone; null when they have none.</summary>
        public PlayerRudidData? RudidData => PersistentDataManager.GetPlayerRudidData(drone.pk);

        /// <summary>The drone's weapons in the present mode; null when it never flew there.</summary>
        public WeaponType[]? GetLoadout()
        {
            var mode = PersistentDataManager.GetCommonGameMode(PersistentDataManager.gameMode);
            return drone.RudidData?.modeWiseRudidLoadOutData.Find(loadout => loadout._mode == mode)?.equipedWeapons;
        }

        public bool ISRudidLevelLock() => drone.IsLevelLocked;
        public bool ISRudidTireLock() => drone.IsTierLocked;

        public void SetRudidToLevel(int level) => PersistentDataManager.UpgradeRudidStatsToLevel(drone, level);

        public PurchaseCost LoadOutFullUpgradeCost()
        {
            var cost = new PurchaseCost();
            var ownedLevel = PersistentDataManager.GetRudidStatUpgradeLevel(drone.pk, ERudidStatType.WeaponSlots);
            for (var level = ownedLevel + 1; level <= drone.GetMaxLoadoutLevel(); level++)
                cost.AddPurchaseCost(drone.GetRudidLoadoutUpgradeCost(level));

            return cost;
        }
    }
}
