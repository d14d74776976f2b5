namespace Kestrova;

/// <summary>Sessions, the player and their rewards.</summary>
public static partial class Rudid4HVA
{
    public static void Game_Lunch() => Param_21_25("Game_Launch")   // an event with the player's id and progress
        .Put(3, "country", HVCountryUtil.GetCountryCode()).Put(4, "system", DeviceInfoManager.GetLanguage())
        .Put(5, "game", LocalizationPlatform.GetCurrentLanguage()).Send();

    public static void SessionStart()
    {
        var hvaEvent = Param_21_25("Session_Start").PutEnergy(2)
            .Put(3, "cash", PersistentDataManager.GetCurrencyOwned("Standard")).Put(4, "gold", PersistentDataManager.GetCurrencyOwned("Premium"))
            .PutOwned(5, "drones", Progress.unlockedDrones.ConvertAll(drone => drone.IsMaxOut));
        var ownedWeapons = StaticDataFinder.GetAllWeapons().Where(weapon => weapon.IsOwned).ToLookup(weapon => weapon.type);
        foreach (var (i, type) in weaponTypes.Index())
            hvaEvent.PutOwned(7 + 2 * i, $"{type}", [.. ownedWeapons[type].Select(weapon => weapon.IsMaxOut)]);

        hvaEvent.Send();
    }

    /// <summary>Puts how many the player owns, and how many of them came fully upgraded.</summary>
    static HVAEvent PutOwned(this HVAEvent hvaEvent, int slot, string label, List<bool> areMaxOut)
    {
        hvaEvent[slot + 1] = areMaxOut.Count(isMaxOut => isMaxOut);
        return hvaEvent.Put(slot, label, areMaxOut.Count, areMaxOut.Count == 0 ? "" : null);
    }

    public static void PlayerProfile()
    {
        var hvaEvent = Param_21_25("Player_Info").Put(2, "rank", PersistentDataManager.GetCurrentRankData()?.displayName);
        foreach (var (i, stat) in Progress.statData.Take(4).Index())
            hvaEvent.Put(3 + i, stat.pk, stat.statValue);

        hvaEvent.Put(7, "achievements", Progress.completedAchievements.Count).Put(8, "of", StaticDataFinder.GetAllAchievements().Count)
            .PutExperience(9).Send();
    }

    /// <summary>Puts the experience since the last rank, and that between the last rank and the next.</summary>
    static HVAEvent PutExperience(this HVAEvent hvaEvent, int slot) => hvaEvent.Put(slot, "experience", PersistentDataManager.BalanceXp())
        .Put(slot + 1, "of", (PersistentDataManager.NetxRankData()?.lowerThreshold ?? 0) - (PersistentDataManager.RankData()?.lowerThreshold ?? 0));

    public static void Login(HVENUM source) => Param_21_25("Login").Put(3, "by", (int)source, $"{source}").Send();

    /// <summary>Only reports that the player has changed their name.</summary>
    public static void ChangeDisplayName(string eventName) => Param_21_25(eventName).Send();

    public static void FTUEHVA(string step) => Param_21_25(step).Send();

    /// <summary>Reports a step with the player's id, but without their progress, which may not be loaded yet.</summary>
    public static void FTUEHVAWithOut(string step) => GetStruct(step).Send();

    /// <summary>Reports with which progress the player goes on.</summary>
    public static void LoadFTUEHVAData(string name, bool isFromServer) => GetStruct(name).Put(2, "from", isFromServer ? "CLOUD" : "LOCAL").Send();

    public static void PlayerLevelUP(string name, RewardItem? item) =>
        Param_21_25(name).Put(2, "level", PersistentDataManager.GetPlayerLevel()).PutExperience(3).SendWith(item);

    public static void PlayerAchievment(string name, AchievementStaticData achievement, RewardItem? item) =>
        Param_21_25(name).Put(2, "", achievement.HVAID, achievement.pk).PutScreen(3).SendWith(item);

    /// <summary>A day in the calendar of rewards, and how many days are left. While nothing is claimed, also the time until the next reward.</summary>
    public static void DailyReward(string name, int day, int left, RewardItem? item, int seconds = 0)
    {
        var hvaEvent = Param_21_25(name).Put(2, "day", day).Put(3, "left", left);
        if (item is null)
            hvaEvent.Put(4, "next in seconds", seconds);

        hvaEvent.SendWith(item);
    }

    public static void Inbox(string name, int messageId, RewardItem? item, bool isReward) =>
        Param_21_25(name).Put(2, "message", messageId).Put(3, "pays", isReward).SendWith(item);

    /// <summary>Reports whether there was a video ad to watch.</summary>
    public static void VideoHVA(bool isShown) => Param_21_25("Watch_Video").Put(2, "shown", isShown).Send();

    /// <summary>Reports the reward for a video ad. The name says "Energy" for every reward, since collectors know only this name.</summary>
    public static void VideoRewardHVA(int amount) => Param_21_25("Watch_Video_Reward_Energy").Put(2, "gets", amount).PutEnergy(3).Send();
}
