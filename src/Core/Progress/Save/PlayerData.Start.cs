namespace Kestrova;

/// <summary>What a player starts with.</summary>
public sealed partial class PlayerData
{
    const string FirstDrone = nameof(RudidType.DZ1);
    const string FirstMission = nameof(Mission.Challenge_T1_C1);
    const WeaponType FirstWeapon = WeaponType.Cannon_K4C1;

    static readonly CurrencyType[] startingWallet =
    [
        CurrencyType.Standard, CurrencyType.Premium, CurrencyType.BattleTokens, CurrencyType.Tickets, CurrencyType.Currency5,
    ];

    /// <summary>Fills a new save.</summary>
    public void InitSubObjects()
    {
        name = DefaultPlayerName;
        HasSkippedLessons = false;
        foreach (var type in startingWallet)
        {
            var amount = type switch
            {
                CurrencyType.Standard => HVGameVariable.Instance.StandardCurrency,
                CurrencyType.Premium => HVGameVariable.Instance.PremiumCurrency,
                _ => 0,
            };
            currency.Add(new($"{type}", amount));
            PersistentDataManager.GowAdjustCurrency($"{type}", amount, "StartingValue", "Default_Source", 1);
        }

        AddNewlyAddedPlayerMissions();
        selectedMission = missionData.Find(mission => mission.pk == FirstMission);
        if (StaticDataFinder.GetMission(FirstMission) != null)
            storyEvents.Add(new(FirstMission) { status = EStoryProgress.Unlocked });

        SetDefaultDataForAllMode();
    }

    /// <summary>Gives the first drone and the first weapon, for the selected mode. What the player has stays.</summary>
    public void SetDefaultDataForAllMode()
    {
        if (SelectedGameMode == GameMode.ChallengMode)
            SetDefaultDrone(selectedMission?.pk ?? "");
        else if (SelectedGameMode == GameMode.StoryMode)
            SetDefaultDrone("");

        if (!unlockedWeapons.Exists(weapon => weapon.pk == $"{FirstWeapon}"))
            unlockedWeapons.Add(new($"{FirstWeapon}", 0, WeaponStaticData.WeaponType.Cannon));
    }

    void SetDefaultDrone(string mission)
    {
        var drone = unlockedDrones.Find(drone => drone.pk == FirstDrone);
        if (drone is null)
        {
            drone = new(FirstDrone, 0, 0);
            unlockedDrones.Add(drone);
        }

        var loadout = new RudidLoadoutData { _mode = SelectedGameMode };
        loadout.equipedWeapons[0] = FirstWeapon;
        drone.AddRudidLoadOut(loadout);

        var mode = GetModeSpecificData(SelectedGameMode);
        mode.CurrentSelectedMissionID = mission;
        mode.CurrentTier = eCampaignType.Tier_1;
        mode.selectedRudid = unlockedDrones[0];
        mode.selectedRudid.InitSubObjects();   // adds its first stats
    }

    /// <summary>Adds what saves of earlier versions lack: places in arrays, missions, currencies.</summary>
    public void AddMissingData()
    {
        Array.Resize(ref equippedEnhancements, BoosterCount);
        Array.Resize(ref FTUETutorialStateBool, LessonCount);
        Array.Resize(ref InGameFTUETutorialStateBool, HintCount);
        foreach (var loadout in unlockedDrones.SelectMany(drone => drone.modeWiseRudidLoadOutData))
            Array.Resize(ref loadout.equipedWeapons, PersistentDataManager.MaxRudidLoadoutCount);

        AddNewlyAddedPlayerMissions();
        UnlockNextMissions();
        ReAssignRudidLoadoutModeWise();
        HasSkippedLessons ??= storyEvents.Exists(mission => mission is { pk: FirstMission, IsCompleted: true });
        for (var type = CurrencyType.Standard; type <= CurrencyType.XP; type++)
            if (!currency.Exists(entry => entry.pk == $"{type}"))
                currency.Add(new($"{type}", 0));
    }

    public void AddNewlyAddedPlayerMissions()
    {
        var knownMissions = missionData.Select(mission => mission.pk).ToHashSet();
        missionData.AddRange(from mission in StaticDataFinder.GetAllMissions()
            where !knownMissions.Contains(mission.pk)
            select new PlayerMissionData(mission.pk));
    }

    /// <summary>Unlocks the missions that follow the won ones in this version of the game. Locks nothing.</summary>
    void UnlockNextMissions()
    {
        foreach (var next in StaticDataFinder.GetAllMissions()
            .Where(mission => GetStoryEvent(mission.pk)?.IsCompleted == true).SelectMany(mission => mission.unlockedMissions))
            if (GetStoryEvent(next.pk) is not { } storyEvent)
                storyEvents.Add(new(next.pk) { status = EStoryProgress.JustUnlocked });
            else if (storyEvent.IsLocked)
                storyEvent.status = EStoryProgress.JustUnlocked;
    }

    /// <summary>Gives slots to drones that have none.</summary>
    public void ReAssignRudidLoadoutModeWise()
    {
        foreach (var drone in unlockedDrones)
            if (drone.modeWiseRudidLoadOutData.Count == 0)
                drone.GetLoadOut(SelectedGameMode);   // adds empty slots
    }
}
