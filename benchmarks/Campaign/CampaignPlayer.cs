using HVPlugins;
using Kestrova.Benchmarks.Battle;

namespace Kestrova.Benchmarks.Campaign;

/// <summary>
/// Plays the campaign like a player with an hour a day: follows the lessons and the amber button, buys what the game advises and then the
/// cheapest gear that helps, repairs, waits for energy, and repeats each mission until it is won.
/// </summary>
public sealed partial class CampaignPlayer(int seed, float skill) : IDisposable
{
    const float DailyPlaySeconds = 3600;

    /// <summary>The player gives a mission up after this many flights.</summary>
    const int MaxFlights = 12;

    static readonly DateTimeOffset firstEvening = new(2027, 1, 4, 18, 0, 0, TimeSpan.Zero);

    /// <summary>What the player owns when they win a mission for the first time, or when something opens.</summary>
    public sealed record PlayerSnapshot(
        string Mission, int Flights, int Day, double Hours, int Cash, int Gold, int Rank, float CannonRating, float RecommendedCannonRating, string Gear);

    readonly DirectoryInfo folder = Directory.CreateTempSubdirectory();
    readonly Dictionary<string, int> flights = [];

    Game game = null!;
    AutoPlayer? pilot;
    MissionReport? lastReport;
    int day;
    (int Rank, int Gear, int Victories) lastProgress;

    /// <summary>Hours played on earlier evenings.</summary>
    double earlierHours;

    /// <summary>The hour of the last purchase, new rank or new mission.</summary>
    double lastProgressHour;

    /// <summary>What the player owned after the first victory in each mission, in the order of these victories.</summary>
    public List<PlayerSnapshot> Won { get; } = [];

    /// <summary>The number of missions in the whole campaign.</summary>
    public int Missions { get; private set; } = int.MaxValue;

    public bool HasWonAll => Won.Count >= Missions;

    public PlayerSnapshot? WhenMatchesOpened { get; private set; }
    public PlayerSnapshot? WhenEventsOpened { get; private set; }

    /// <summary>The longest time without a purchase, a new rank or a new mission, and when it ended; both in hours.</summary>
    public (double Hours, double At) LongestWait { get; private set; }

    public List<string> Faults { get; } = [];

    double Hours => earlierHours + game.FrameCount * Time.SecondsPerFrame / 3600;

    public bool IsStuck => flights.ContainsValue(MaxFlights);

    /// <summary>Plays one evening after the other, until <paramref name="until"/> is true.</summary>
    public void Play(Func<CampaignPlayer, bool> until, int days)
    {
        while (day < days && !until(this) && !IsStuck)
        {
            PlayEvening(until);
            day++;
        }
    }

    void PlayEvening(Func<CampaignPlayer, bool> until)
    {
        game = FirstBattlesBench.CreateGame(seed * 1000 + day, (1280, 720), GameFolders.In(folder.FullName));
        using var evening = game;
        game.Drawing.IsRenderingEnabled = false;
        HVTimer.Instance.StartStopwatch(firstEvening.AddDays(day).ToUnixTimeMilliseconds());
        Prefs.Set(EulaScreen_UGUI.AcceptedKey, 1);
        Scene.Load("Start");
        menuPlayer = MenuAutoPlayer.AddToGame(InputDevices.Mouse);
        pilot = null;
        lastReport = null;
        while (!until(this) && !IsStuck && (game.FrameCount * Time.SecondsPerFrame < DailyPlaySeconds || MissionManagerScript.Instance != null))
            Step();

        earlierHours = Hours;
        Faults.AddRange(game.Errors.Select(error =>
            $"{error.Message} {error.StackTrace?.Split('\n').FirstOrDefault(line => line.Contains("Kestrova"))?.Trim()}").Distinct());
    }

    void Step()
    {
        game.Step();
        if (MissionManagerScript.Instance != null)
            Fly();
        else if (Q_StateManager.self is { ActiveScreen: not null })
        {
            pilot?.Owner.Destroy();
            pilot = null;
            if (game.FrameCount % 30 == 0)   // once a second
                CheckProgress();

            UseMenus();
        }
    }

    void Fly()
    {
        pilot ??= AutoPlayer.AddToGame(skill: skill);
        if (pilot.Report is not { } report || report == lastReport)
            return;

        lastReport = report;
        if (!Won.Exists(snapshot => snapshot.Mission == report.Mission))
            flights[report.Mission] = flights.GetValueOrDefault(report.Mission) + 1;

        if (report.EndState == nameof(MissionState.Completed) && !Won.Exists(snapshot => snapshot.Mission == report.Mission))
            Won.Add(TakeSnapshot(report.Mission));
    }

    /// <summary>Notes a new rank, new gear, or a new mission.</summary>
    void CheckProgress()
    {
        Missions = StaticDataFinder.GetAllMissions().Count(mission => mission.eTierNumber != eCampaignType.NONE);
        var rank = PersistentDataManager.GetPlayerLevel();
        var gear = StaticDataFinder.GetAllWeapons().Concat<GearStaticData>(StaticDataFinder.GetAllDrones()).Where(item => item.IsOwned).Sum(item => 1 + item.CurrentUpgradeLevel);
        if (lastProgress == (rank, gear, Won.Count))
            return;

        if (Hours - lastProgressHour > LongestWait.Hours)
            LongestWait = (Hours - lastProgressHour, Hours);

        lastProgress = (rank, gear, Won.Count);
        lastProgressHour = Hours;
        var settings = HVGameVariable.Instance;
        if (rank >= settings.PVP_Unlock_LevelNumber)
            WhenMatchesOpened ??= TakeSnapshot("");

        if (rank >= settings.LE_Unlock_LevelNumber)
            WhenEventsOpened ??= TakeSnapshot("");
    }

    static int GetOwned(CurrencyType currency) => PersistentDataManager.GetCurrencyOwned($"{currency}");

    PlayerSnapshot TakeSnapshot(string mission)
    {
        var drone = PersistentDataManager.GetSelectedRudid()!;
        var carriedWeapons = RecommendationSystemController.FindCarriedWeapons(drone.droenPkAsEnum);
        var cannonRating = carriedWeapons.Find(weapon => weapon.type == WeaponStaticData.WeaponType.Cannon)?.CurrentRating ?? 0;
        var advisedRating = RecommendationSystemController.Instance.GetMissionRequirement(Utility.ParseEnum(Mission.None, mission))?.m_WeponCatagoryList
            .Find(requirement => requirement.m_WeaponCatagory == WeaponStaticData.WeaponType.Cannon)?.m_MinimumRating ?? 0;
        var gearText = string.Join(", ", carriedWeapons.Prepend<GearStaticData>(drone)
            .Select(gear => $"{LocalizationPlatform.GetTranslatedText(gear.nameKey)} {gear.CurrentUpgradeLevel}"));
        return new(mission, flights.GetValueOrDefault(mission), day + 1, Hours, GetOwned(CurrencyType.Standard), GetOwned(CurrencyType.Premium),
            PersistentDataManager.GetPlayerLevel(), cannonRating, advisedRating, gearText);
    }

    public void Dispose() => folder.Delete(recursive: true);
}
