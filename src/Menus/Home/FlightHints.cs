namespace Kestrova;

/// <summary>What the way into a mission tells the player about this very flight.</summary>
static class FlightHints
{
    const int BeginnerWinCount = 3;
    const float MinHealthPercent = 50;
    static readonly TimeSpan longAbsence = TimeSpan.FromDays(3);
    static readonly TimeSpan longPlayTime = TimeSpan.FromHours(2);

    /// <summary>Hints that come one after the other, until the player has won a few missions.</summary>
    static readonly string[] lessons = ["Tip_Aim", "Hint_FirstFlights_1", "Tip_Heat", "Tip_Lead", "Hint_FirstFlights_2"];

    /// <summary>A preference: when the player last flew.</summary>
    const string LastFlightKey = "LastFlight";

    /// <summary>Preferences: the gear with which the player has flown.</summary>
    const string FlownKeyPrefix = "Flown_";

    /// <summary>None for a flight that is like many others. What is new is told once.</summary>
    public static LoadingBackgrounds? Choose(MissionStaticData mission)
    {
        var drone = PersistentDataManager.GetCurrentRudidPK();
        var weapons = Weapons;
        var playedMissions = PersistentDataManager.playerData!.missionData;
        var hint = playedMissions.Count(data => data.noOfWins > 0) < BeginnerWinCount
            ? new() { titleKey = "Label_tutorial", bodyKey = lessons[playedMissions.Sum(data => data.noOfWins + data.attempts) % lessons.Length] }
            : GetTimelyHints(mission, drone, weapons).FirstOrDefault() ?? PickOrNone([.. GetMissionHints(mission)]);
        foreach (var gear in weapons.Select(weapon => weapon.pk).Append(drone))
            Prefs.Set(FlownKeyPrefix + gear, 1);

        Prefs.Set(LastFlightKey, $"{UnbiasedTime.Now.Ticks}");
        return hint;
    }

    /// <summary>One of the hints, or none, which leaves room for the usual tips.</summary>
    static LoadingBackgrounds? PickOrNone(LoadingBackgrounds[] hints) =>
        hints.ElementAtOrDefault(Game.Current.Random.Next(hints.Length + 1));

    public static List<WeaponStaticData> Weapons =>
        RecommendationSystemController.CarriedBy(PersistentDataManager.GetCurrentRudid(PersistentDataManager.gameMode));

    static LoadingBackgrounds CreateHint(string key, string title, string name = "") =>
        new() { titleKey = title, bodyKey = "Hint_" + key, name = LocalizationPlatform.GetTranslatedText(name, "") };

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

        if (mission.FindRecord() is not { attempts: > 0 } and not { noOfWins: > 0 }
            && GameUnitIntroController.Instance.GetDataForMission(mission.missionPkAsEnum) is { } enemy)
            yield return CreateHint("NewEnemy", "Label_Welcome", enemy.firstLineKey);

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
