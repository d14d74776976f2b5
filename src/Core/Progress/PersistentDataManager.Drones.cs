namespace Kestrova;

/// <summary>Which drones the player owns, and which of them flies.</summary>
public static partial class PersistentDataManager
{
    static PlayerRudidData? FindOwnedDrone(string? rudidPk) => playerData?.unlockedDrones.Find(drone => drone.pk == rudidPk);

    /// <summary>Whether the player owns the drone.</summary>
    public static bool isRudidUnlocked(string rudidPk) => FindOwnedDrone(rudidPk) != null;

    public static List<RudidStaticData> GetOwnRudidData() =>
        [.. LoadedPlayerData.unlockedDrones.Select(drone => StaticDataFinder.GetRudid(drone.pk)).OfType<RudidStaticData>()];

    /// <summary>The player's copy of a drone; in a match against others always the drone of the match.</summary>
    public static PlayerRudidData? GetPlayerRudidData(string rudidPk) =>
        gameMode == GameMode.PVPMode ? GetModeData?.selectedRudid : FindOwnedDrone(rudidPk);

    public static int GetRudidUpgradeLevel(string rudidPk) => FindOwnedDrone(rudidPk)?.upgradeLevel ?? 0;

    /// <summary>How far the drone's weapon slots are upgraded. 0 for a drone that the player lacks.</summary>
    public static int GetRudidLoadoutLevel(string rudidPk) => FindOwnedDrone(rudidPk)?.loadoutUpgradeLevel ?? 0;

    /// <summary>Counts drones that came fully upgraded.</summary>
    public static int PremiumRudidCount() => LoadedPlayerData.unlockedDrones.Count(drone => drone.IsMaxOut);

    static RudidType AsType(PlayerRudidData? drone) => Utility.ParseEnum(RudidType.None, drone?.pk);

    /// <summary>The key of <see cref="GetSelectedRudid"/>, the drone that the player flies now; in a live event, the event's drone.</summary>
    public static string GetCurrentRudidPK() =>
        (gameMode == GameMode.LEMode ? LoadedPlayerData.EventSelectedRudid : GetModeData?.selectedRudid)?.pk ?? "";

    /// <summary>The drone that is selected for the present mode. In a live event, use <see cref="GetEventCurrentRudid"/>.</summary>
    public static RudidType GetCurrentRudid() => AsType(GetModeData?.selectedRudid);
    public static RudidType GetCurrentRudid(GameMode _mode) => AsType(LoadedPlayerData.GetModeSpecificData(_mode).selectedRudid);
    public static RudidType GetEventCurrentRudid() => AsType(LoadedPlayerData.EventSelectedRudid);

    /// <summary>The drone in use, not one that is chosen in a list. Its key is <see cref="GetCurrentRudidPK"/>.</summary>
    public static RudidStaticData? GetSelectedRudid() => StaticDataFinder.GetRudid(GetCurrentRudidPK());

    /// <summary>The drone of the live event, despite the name.</summary>
    public static PlayerRudidData? GetCurrentPlayerRudidData() => LoadedPlayerData.EventSelectedRudid;

    /// <summary>False for a drone that the player doesn't own.</summary>
    public static bool SetCurrentRudid(string rudidPk)
    {
        if (FindOwnedDrone(rudidPk) is not { } drone)
            return false;

        var loadoutMode = GetCommonGameMode(gameMode);
        LoadedPlayerData.GetModeSpecificData(loadoutMode).selectedRudid = drone;
        SavePlayerData();
        return true;
    }

    /// <summary>Makes a copy of a drone fly the live event, with the weapons that the drone has in the campaign. Doesn't save.</summary>
    public static void SetEventRudidData(string _dronepk)
    {
        var drone = FindOwnedDrone(_dronepk) ?? LoadedPlayerData.selectedRudid;
        LoadedPlayerData.EventSelectedRudid = drone is null ? null : new(drone, GameMode.StoryMode, GameMode.LEMode);
    }

    /// <summary>Makes a copy of the campaign's drone fly the live event. Doesn't save.</summary>
    public static void SetEventRudidData() => SetEventRudidData(LoadedPlayerData.GetModeSpecificData(GameMode.StoryMode).selectedRudid?.pk ?? "");

    /// <summary>
    /// Gives the player a drone. False when they owned it already. Without <paramref name="saveImmediate"/>, the caller saves. With
    /// <paramref name="_isRestore"/>, the live service isn't told, since the drone isn't bought now.
    /// </summary>
    public static bool UnlockRudid(string rudidPk, bool saveImmediate = true, bool _isRestore = false)
    {
        if (isRudidUnlocked(rudidPk))
            return false;

        LoadedPlayerData.unlockedDrones.Add(new(rudidPk, upgradeLevel: 0, loadoutUpgradeLevel: 0));
        MessageManagerScript.SetStatEvent("Purchased" + rudidPk, 1, UniqueUnitType.None);
        if (!saveImmediate)
            return true;

        SavePlayerData();
        if (!_isRestore)
            HVGameOfWhalesManager.SendUserEventData(new()
            {
                ["UnLockedDrones_Count"] = LoadedPlayerData.unlockedDrones.Count,
                [rudidPk] = 1,
            });

        return true;
    }

    public static bool IsRudidValidForTier(RudidType _rudid, int _currentTierNumber) =>
        StaticDataFinder.GetRudid($"{_rudid}")?.FitsTier(_currentTierNumber) == true;
}
