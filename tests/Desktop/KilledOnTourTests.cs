namespace Desktop.Tests;

/// <summary>The power fails after each step of the tour: what has reached the disk by then is all that the next start finds.</summary>
public sealed class KilledOnTourTests : IDisposable
{
    sealed record Progress(string Purse, float Experience, int Energy, string Missions, bool HasUnpaidRankReward)
    {
        public static Progress Current => new(
            string.Join(' ', new[] { "Standard", "Premium", "Tickets" }.Select(PersistentDataManager.GetCurrencyOwned)),
            PersistentDataManager.GetPlayerExperiencePoints(),
            PlayerEnergyController.Instance.GetEnergyData(GameMode.ChallengMode)!.m_energyInfo!.m_CurrentEnergylevel,
            string.Join(' ', StaticDataFinder.GetAllMissions()
                .Select(mission => PersistentDataManager.GetMissionStatusData(mission)?.status)),
            D_Panel_RankUP.HasUnpaidRewards);
    }

    readonly DiskSnapshots snapshots = new();

    [Fact]
    public void The_next_start_finds_purse_experience_energy_and_missions_as_they_were()
    {
        List<(string Step, Progress? Then)> steps = [];
        using (var game = Start(snapshots.LiveFolders))
            new Tour(game, step =>
            {
                steps.Add((step, PersistentDataManager.playerData is null ? null : Progress.Current));
                snapshots.Capture(step);
            }).Walk();

        var fresh = steps.First(step => step.Then != null).Then;   // no player exists before the agreement
        Assert.True(steps.DistinctBy(step => step.Then).Count() > 5, "The tour neither earns nor spends.");
        Parallel.ForEach(steps, pair =>
        {
            var (step, then) = pair;
            using var game = Start(snapshots[step]);
            Assert.True(game.RunUntil(() => IsBack || game.HasControl("Label_Term"), 20), step);
            if (!IsBack)
                game.Press(Key.Enter);

            Assert.True(game.RunUntil(() => IsBack, 20), step);
            var expected = then ?? fresh;
            var actual = Progress.Current;
            Assert.True(actual == expected, $"Killed after \"{step}\", the game had {expected}, and now has {actual}.");
            Assert.Empty(game.Errors);
        });
    }

    /// <summary>Whether the start is over: the game is at home, or in the first mission if that isn't won yet.</summary>
    static bool IsBack => Q_StateManager.activeScreen?.Name == "HomeScreen_UGUI" || MissionManagerScript.Instance != null;

    static Game Start(GameFolders folders)
    {
        var game = new Game(seed: 1, folders);
        GameAssemblies.RegisterTemplates();
        game.Scenes.Sources.Add(MissionScene.Find);
        Scene.Load("Start");
        return game;
    }

    public void Dispose() => snapshots.Dispose();
}
