namespace Kestrova;

/// <summary>Chooses hints that fit the coming flight. Each is a <see cref="LoadingBackgrounds"/>; the loading screen shows one of them.</summary>
static class FlightHints
{
    const int BeginnerWinCount = 3;
    const float MinHealthPercent = 50;
    static readonly TimeSpan longAbsence = TimeSpan.FromDays(3);
    static readonly TimeSpan longPlayTime = TimeSpan.FromHours(2);

    /// <summary>Hints for beginners, one for each flight in this order.</summary>
    static readonly string[] lessons = ["Tip_Aim", "Hint_FirstFlights_1", "Tip_Heat", "Tip_Lead", "Hint_FirstFlights_2"];

    /// <summary>The preference that holds the time of the last flight.</summary>
    const string LastFlightKey = "LastFlight";

    /// <summary>Preferences that mark the drones and weapons with which the player has flown.</summary>
    const string FlownKeyPrefix = "Flown_";

    /// <summary>Chooses the hint for this flight; null when none fits. Also notes the drone and the weapons, which aren't new the next time.</summary>
    public static LoadingBackgrounds? Choose(MissionStaticData mission)
    {
        var drone = PersistentDataManager.GetCurrentRudidPK();
        var weapons = Weapons;
        var hint = GetLesson()
            ?? GetTimelyHints(mission, drone, weapons).FirstOrDefault()
            ?? PickOrNone([.. GetMissionHints(mission)]);
        foreach (var gear in weapons.Select(weapon => weapon.pk).Append(drone))
            Prefs.Set(FlownKeyPrefix + gear, 1);

        Prefs.Set(LastFlightKey, $"{UnbiasedTime.Now.Ticks}");
        return hint;
    }

    /// <summary>Null once the player has won a few missions.</summary>
    static LoadingBackgrounds? GetLesson()
    {
        var missions = PersistentDataManager.playerData!.missionData;
        if (missions.Count(data => data.noOfWins > 0) >= BeginnerWinCount)
            return null;

        // 'attempts' are only the defeats since a mission's last victory, so a hint can come twice.
        var flightCount = missions.Sum(data => data.noOfWins + data.attempts);
        return new() { titleKey = "Label_tutorial", bodyKey = lessons[flightCount % lessons.Length] };
    }

    /// <summary>One of the hints, or none, which leaves room for the usual tips.</summary>
    static LoadingBackgrounds? PickOrNone(LoadingBackgrounds[] hints) =>
        hints.ElementAtOrDefault(Game.Current.Random.Next(hints.Length + 1));

    public static List<WeaponStaticData> Weapons =>
        RecommendationSystemController.FindCarriedWeapons(PersistentDataManager.GetCurrentRudid(PersistentDataManager.gameMode));

    static LoadingBackgrounds CreateHint(string key, string title, string nameKey = "") =>
        new() { titleKey = title, bodyKey = "Hint_" + key, name = LocalizationPlatform.GetTranslatedText(nameKey, "") };

    /// <summary>The most important first.</summary>
    static IEnumerable<LoadingBackgrounds> GetTimelyHints(MissionStaticData mission, string drone, IEnumerable<WeaponStaticData> weapons)
    {
        if (IsNew(drone) && StaticDataFinder.GetRudid(drone) is { } model)
            yield return CreateHint("NewDrone", "Label_Drone", model.nameKey);

        foreach (var weapon in weapons)
            if (IsNew(weapon.pk) && weapon.type != WeaponStaticData.WeaponType.Cannon)
                yield return CreateHint($"New{weapon.type}", $"Label_{weapon.type}", weapon.nameKey);

        if (RudidRepairController.GetHealthPercentage(drone) < MinHealthPercent)
            yield return CreateHint("LowArmour", "Label_Repair");

        if (long.TryParse(Prefs.GetText(LastFlightKey), out var last) && UnbiasedTime.Now.Ticks - last > longAbsence.Ticks)
            yield return CreateHint("LongAway", "Label_Hangar");

        var isFirstFlight = mission.FindRecord() is null or { attempts: 0, noOfWins: 0 };
        if (isFirstFlight && GameUnitIntroController.Instance.GetDataForMission(mission.missionPkAsEnum) is { } enemy)
            yield return CreateHint("NewEnemy", "Label_Welcome", nameKey: enemy.firstLineKey);

        if (Time.RealMillis > longPlayTime.TotalMilliseconds && UnbiasedTime.Now.ToLocalTime().Hour < 5)
            yield return CreateHint("Late", "Label_Missions");
    }

    static IEnumerable<LoadingBackgrounds> GetMissionHints(MissionStaticData mission)
    {
        if (mission.FindRecord() is { attempts: > 0 })
            yield return CreateHint("AfterDefeat", "Label_Welcome");

        if (mission.type == missionType.Escort)
            yield return CreateHint("Escort", "Label_Escort");

        if (mission.type == missionType.Defense)
            yield return CreateHint("Defence", "Label_Defense");

        if (mission.sceneArtName.StartsWith("Karvel"))
            yield return CreateHint("Infected", "Label_Infected");
    }

    static bool IsNew(string gear) => Prefs.GetInt(FlownKeyPrefix + gear) == 0;
}
