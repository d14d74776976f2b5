namespace Kestrova;

/// <summary>Writes the save of a new player who already has a rank, to look at what opens late.</summary>
static class PreparedSave
{
    const int Cash = 48_000;
    const int Gold = 400;
    const int Tokens = 2_000;
    const int Tickets = 8;

    public static void Write(int level)
    {
        HVGameVariable.Instance.Init(isAbTesting: false);
        MissionStart.LoadProgress();
        using var _ = PersistentDataManager.SaveTogether();
        var player = PersistentDataManager.playerData!;
        var ranks = StaticDataFinder.GetAllRanks();
        var rank = ranks.Find(rank => rank.levelAsInt == level) ?? throw new FormatException(
            $"There is no rank {level}: --level takes {ranks.Min(rank => rank.levelAsInt)} to {ranks.Max(rank => rank.levelAsInt)}.");
        PersistentDataManager.SkipLessons();
        player.experiencePoints = rank.lowerThreshold;
        player.experiencePointsBeforeMission = rank.lowerThreshold;
        player.paidRank = level;   // the rewards for this rank and those below count as paid
        player.userDisplayName = "Marek Dvorn";
        player.ISUserDisplayNameCreated = true;
        player.IsLeEventUnlock = true;
        var campaign = StaticDataFinder.GetAllMissions().FindAll(mission => mission.eTierNumber != eCampaignType.NONE);
        campaign.ForEach(mission => PersistentDataManager.GetOrCreateMissionEventData(mission)!.status = EStoryProgress.Completed);
        player.missionData = campaign.ConvertAll(mission => new PlayerMissionData(mission.pk) { noOfWins = 1 });
        foreach (var (currency, amount) in new[]
        {
            (CurrencyType.Standard, Cash), (CurrencyType.Premium, Gold), (CurrencyType.BattleTokens, Tokens), (CurrencyType.Tickets, Tickets),
        })
            PersistentDataManager.ClearCurrency($"{currency}", amount);   // sets the balance

        PersistentDataManager.gameMode = GameMode.ChallengMode;
        PersistentDataManager.UnlockRudid($"{RudidType.DZ2}");
        PersistentDataManager.SetCurrentRudid($"{RudidType.DZ2}");
        foreach (var weapon in StaticDataFinder.GetAllWeapons().Take(8))
            PersistentDataManager.UnlockWeapon(weapon.pk);

        PersistentDataManager.SetDefaultLoadout(StaticDataFinder.GetRudid($"{RudidType.DZ2}")!);
        Prefs.Set(EulaScreen_UGUI.AcceptedKey, 1);
        foreach (var key in LocalizationPlatform.PreferenceKeys)
            Prefs.Delete(key);   // nobody has asked the system for its language yet

        PersistentDataManager.SavePlayerData();
    }
}
