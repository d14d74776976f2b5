using Kestrova;
using Kestrova.World;

namespace World.Tests;

/// From the first start through a mission and home again, on a computer that fails at the worst moments.
public sealed class CampaignLoopTests : IDisposable
{
    const string Mission = "Challenge_T1_C1";

    sealed record Owned(int Cash, int Gold, int Tickets, int Experience, int Energy, bool HasWon, bool IsOwedRank, string Chosen = Mission)
    {
        public static Owned Now => new(Purse("Standard"), Purse("Premium"), Purse("Tickets"),
            (int)PersistentDataManager.GetPlayerExperiencePoints(),
            PlayerEnergyController.Instance.GetEnergyData(GameMode.ChallengMode)!.m_energyInfo!.m_CurrentEnergylevel,
            PersistentDataManager.CheckMissionEventCompleted(Mission), D_Panel_RankUP.IsOwed, $"{PersistentDataManager.GetCurrentMission()}");

        static int Purse(string currency) => PersistentDataManager.GetCurrencyOwned(currency);
    }

    /// The mission pays 100 points of experience, the achievement of a first victory 40.
    static readonly Owned fresh = new(500, 20, 0, 0, 10, false, false), flying = fresh with { Energy = 9 },
        won = new(1000, 23, 0, 140, 9, true, true), rewarded = new(1200, 26, 2, 140, 14, true, false);

    static readonly (string Step, Action<Game> Do, Owned Then)[] way =
    [
        ("home", AcceptAgreement, fresh),
        ("on the map", OpenMap, fresh),
        ("start pressed", game => game.Press(Key.Enter), fresh),
        ("on the way", game => Await(game, () => Scene.Current == "loading"), flying),
        ("flying", Fly, flying),
        ("among the results", Win, won),
        ("back with a new rank", Leave, won),
        ("reward taken", TakeReward, rewarded),
        ("map opened", game => game.Press(Key.M), rewarded),
        ("next mission announced", game =>
        Await(game, () => game.HasControl("Label_Continue")), rewarded with { Chosen = "Challenge_T1_C2" }),
    ];

    public static readonly TheoryData<string> Steps = [.. way.Select(step => step.Step)];

    readonly DirectoryInfo folder = Directory.CreateTempSubdirectory();
    Game game = null!;

    [Theory, MemberData(nameof(Steps))]
    public void Nothing_is_lost_or_given_twice_when_the_game_is_killed(string last)
    {
        Start();
        var steps = way[..(Array.FindIndex(way, step => step.Step == last) + 1)];
        foreach (var (_, act, _) in steps)
            act(game);
        Kill();
        Await(game, () => Q_StateManager.activeScreen?.Name == "HomeScreen_UGUI");
        Assert.Equal(steps[^1].Then, Owned.Now);
        Assert.Empty(game.Errors);
    }

    static void Await(Game game, Func<bool> reached) => Assert.True(game.RunUntil(reached, 20));

    static void AcceptAgreement(Game game)
    {
        Await(game, () => game.HasControl("Continue"));
        game.Press(Key.Enter);
        Await(game, () => game.HasControl("Label_Start"));
    }

    static void OpenMap(Game game)
    {
        game.Press(Key.F1);
        game.Run(0.5f);
    }

    static void Fly(Game game)
    {
        Await(game, () => MissionManagerScript.Instance != null);
        MissionManagerScript.Instance!.startMission();
        game.Run(0.5f);
    }

    /// As if he had done all that is asked.
    static void Win(Game game)
    {
        var asked = StaticDataFinder.GetMission(Mission)!.objective!.primaryEventCondition!;
        MessageManagerScript.IncStatEvent($"{asked.statKey}", asked.target, UniqueUnitType.None);
        MissionManagerScript.Instance!.EndMission(MissionState.Completed, bForced: true);
        Await(game, () => game.HasControl("Label_Continue") && game.FindControl("Label_Continue").Usable);
    }

    static void Leave(Game game)
    {
        game.Press(Key.Enter);
        Await(game, () => game.HasControl("Label_Take"));
    }

    static void TakeReward(Game game) => game.Press(Key.Enter);

    void Start()
    {
        game = new(folders: GameFolders.In(folder.FullName));
        Rooms.Open();
        game.Scenes.Sources.Add(MissionScene.Find);
        Scene.Load("Start");
    }

    /// What has reached the disk is all that the next start finds.
    void Kill()
    {
        var left = folder.GetFiles("*", SearchOption.AllDirectories)
            .ToDictionary(file => Path.GetRelativePath(folder.FullName, file.FullName), file => File.ReadAllBytes(file.FullName));
        game.Dispose();
        folder.Delete(recursive: true);
        foreach (var (name, bytes) in left)
        {
            var path = Path.Combine(folder.FullName, name);
            Directory.CreateDirectory(Path.GetDirectoryName(path)!);
            File.WriteAllBytes(path, bytes);
        }
        Start();
    }

    public void Dispose()
    {
        game.Dispose();
        folder.Delete(recursive: true);
    }
}
