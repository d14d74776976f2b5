namespace Kestrova;

/// <summary>Gives a player the gear for the first flight of a mission: all missions before it are won, and their pay is spent.</summary>
public static class AffordableGear
{
    /// <summary>Buys gear in the order of the list "purchases", as far as the pay goes.</summary>
    public static void Equip(string mission)
    {
        PersistentDataManager.SkipLessons();
        PersistentDataManager.SetMissionEventCompleted(mission, isInGame: true);   // a mission that teaches can only be lost once it was won
        var purse = GetEarnings([.. StaticDataFinder.GetAllMissions().TakeWhile(played => played.pk != mission)]);
        foreach (var wish in HVJsonHelper.Deserialize<string[]>(Resources.Text("purchases")) ?? [])
        {
            var words = wish.Split(' ');   // such as "Cannon_K4C1 1"
            var (price, buy) = GetOffer(item: words[0], level: int.Parse(words[1]));
            purse -= price.getPrimaryCurrencyValue;
            if (purse < 0)
                break;

            buy();
        }

        EquipBestWeapons();
    }

    /// <summary>Equips the player's drone with the best weapons that they own.</summary>
    public static void EquipBestWeapons()
    {
        var mode = PersistentDataManager.gameMode;
        if (mode == GameMode.LEMode)
            PersistentDataManager.gameMode = GameMode.ChallengMode;   // an event is flown with a copy of the player's drone

        if (PersistentDataManager.GetSelectedRudid() is { } drone)
            EquipBestWeapons(drone);

        PersistentDataManager.gameMode = mode;
        if (mode == GameMode.LEMode)
            PersistentDataManager.SetEventRudidData();
    }

    static void EquipBestWeapons(RudidStaticData drone)
    {
        for (var slot = 0; slot < PersistentDataManager.MaxRudidLoadoutCount; slot++)
            PersistentDataManager.EquipWeapon(drone.pk, WeaponType.None, slot);

        PersistentDataManager.SetDefaultLoadout(drone);
    }

    static int GetEarnings(MissionStaticData[] won)
    {
        var experience = Sum(won.Select(mission => mission.objectiveReward), ContentItemType.XP);
        var ranks = won.Length == 0 ? [] : StaticDataFinder.GetAllRanks().Where(rank => rank.lowerThreshold <= experience);
        var rewards = won.Select(mission => mission.objectiveReward).Concat(ranks.Select(rank => rank.rankRewards));
        var startCash = won.Length > 0 ? HVGameVariable.Instance.StandardCurrency : 0;   // nobody shops before the first mission
        return startCash + Sum(rewards, ContentItemType.CurrencyStandard);
    }

    static int Sum(IEnumerable<RewardStaticData?> rewards, ContentItemType type) =>
        rewards.SelectMany(reward => reward?.RewardItemList ?? []).Where(item => item._type == type).Sum(item => item._quantity);

    static (PurchaseCost Price, Action Buy) GetOffer(string item, int level)
    {
        if (StaticDataFinder.GetRudid(item) is { } drone)
            return (level == 0 ? drone.price : drone.LevelWiseUpgrade[level].price,
                () => PersistentDataManager.UpgradeRudidStatsToLevel(drone, level));   // level 0 gives the drone itself

        var weapon = StaticDataFinder.GetWeapon(item)!;
        return (level == 0 ? weapon.price : weapon.LevelWiseUpgrade[level].price,
            () => PersistentDataManager.UpgradeWeaponStatsToLevel(weapon, level));
    }
}
