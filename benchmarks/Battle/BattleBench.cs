/*
 * Stages one crowded mission without rendering and reports what it costs in processor time,
 * allocations, path searches and memory. Run yields the measures of a single long fight first,
 * then those of many missions played one after another in a second game. Both build their scene
 * from the JSON that WritePlan puts together out of the armies table. The order of calls matters:
 * a scene is loaded, stepped once so that its objects can be found, and only then is the mission
 * started.
 */
namespace Kestrova.Benchmarks.Battle;

/// <summary>The cost of a mission at its worst: 150 units that all fight and never fall.</summary>
static class BattleBench
{
    const int Rounds = 12;
    const int Frames = 600;
    /// <summary>
    /// Must be at least the First of MeasureMemory, or its baseline is never taken and stays 0.
    /// </summary>
    const int Missions = 50;
    const double CalmFrameShare = 0.1;

    /// <summary>Kinds of units, how many of each, and the Z coordinate of their first row.</summary>
    static readonly (string Unit, int Count, float Z)[] armies =
    [
        ("Rifleman", 38, -128), ("Gunner", 12, -126), ("RocketSoldier", 8, -130), ("Technical", 5, -138), ("TroopCarrier", 3, -146),
        ("Tank", 3, -154), ("AntiAirGun", 2, -162), ("MissileLauncher", 2, -170), ("Helicopter", 2, -178),
        ("Marine", 46, -92), ("MarineGunner", 14, -94), ("Infected0", 15, -99),
    ];

    /// <summary>
    /// Lazy: the fight's game is disposed when its last measure has been read, before Concat begins
    /// the memory test with a game of its own.
    /// </summary>
    public static IEnumerable<Measure> Run() => MeasureFight().Concat(MeasureMemory());

    static IEnumerable<Measure> MeasureFight()
    {
        using var game = CreateGame();
        Scene.Load("battle", () => MissionScene.Build("battle", WritePlan()));
        game.Step();
        // This object isn't among the plan's things, which get their health from WriteArmy, so its
        // health is raised here.
        Scene.FindByTag("Zuvez")!.Get<HealthScript>()!.SetHealthMax(1e9f);
        var firedUnits = new HashSet<SceneObject>();
        var armedUnits = Scene.GetAll<AIWeaponControllerScript>();
        var shots = 0;
        var hits = 0;
        foreach (var unit in armedUnits)
            unit.m_Weapon!.WeaponFiredEventList += _ =>
            {
                firedUnits.Add(unit.Owner);
                shots++;
            };

        foreach (var unit in Scene.GetAll<HealthScript>())
            unit.DamageCausedByEventList += _ => hits++;

        MissionManagerScript.Instance!.startMission();
        game.Run(15);   // helicopters take 10 s to aim
        yield return new("armed units that haven't fired after 15 s", armedUnits.Count - firedUnits.Count, "units", 0);

        // The counters start anew, so the opening 15 s don't count in the rates below.
        shots = 0;
        hits = 0;
        var searchesBefore = Navigation.SearchCount;
        var rounds = Enumerable.Range(0, Rounds).Select(_ => MeasureRound(game)).ToArray();
        // Game time of all 12 rounds, 7200 frames, because shots, hits and searches are counted
        // over all of them.
        var seconds = Rounds * Frames * Time.SecondsPerFrame;
        // The fastest round is the one least disturbed by other work on the machine. Its bytes
        // come along with its times.
        var (times, bytes) = rounds.MinBy(round => round.Times.Sum());
        // Game milliseconds over processor milliseconds. If a frame were 1/60 s, 600 frames would
        // be 10,000 ms, and 60x would allow about 167 ms for the round.
        yield return new("times real time", Frames * Time.SecondsPerFrame * 1000 / times.Sum(), "x", 60, AtLeast: true);
        yield return new("99 of 100 frames", Timing.Percentile(times, 0.99), "ms", 2);
        yield return new("allocated in a calm frame", Timing.Percentile(bytes, CalmFrameShare), "bytes", 0);
        yield return new("shots a second", shots / seconds, "", 50, AtLeast: true);
        yield return new("hits a second", hits / seconds, "", 20, AtLeast: true);
        yield return new("path searches a second", (Navigation.SearchCount - searchesBefore) / seconds, "", 300);
    }

    static (double[] Times, double[] Bytes) MeasureRound(Game game)
    {
        // Both arrays are allocated before the loop, so they don't show up in the bytes of a
        // frame.
        var times = new double[Frames];
        var bytes = new double[Frames];
        for (var i = 0; i < Frames; i++)
        {
            var start = Timing.ProcessorMilliseconds;
            var before = GC.GetAllocatedBytesForCurrentThread();
            game.Step();
            times[i] = Timing.ProcessorMilliseconds - start;
            bytes[i] = GC.GetAllocatedBytesForCurrentThread() - before;
        }

        return (times, bytes);
    }

    /// <summary>Plays many missions and measures the memory. The first ones fill caches, so they don't count.</summary>
    static IEnumerable<Measure> MeasureMemory()
    {
        const int First = 10;
        using var game = CreateGame();
        long before = 0;
        for (var mission = 1; mission <= Missions; mission++)
        {
            Scene.Load("battle", () => MissionScene.Build("battle", WritePlan()));
            game.Step();
            MissionManagerScript.Instance!.startMission();
            game.Run(5);
            // The baseline is taken with a mission still loaded and 5 s old, the same state as at
            // the end, so the difference is what the 40 missions between left behind. The limit of
            // 0.5 MB comes to 12.5 kB for each.
            if (mission == First)
                before = GC.GetTotalMemory(forceFullCollection: true);
        }

        yield return new($"growth from mission {First} to {Missions}", (GC.GetTotalMemory(forceFullCollection: true) - before) / 1e6, "MB", 0.5);
    }

    static Game CreateGame()
    {
        var game = new Game { Drawing = { IsRenderingEnabled = false } };
        StaticDataManager.InitFromGenericDTO(LoadGameStaticData.RetrieveGameStaticData("gameData.json"));
        LocalizationPlatform.LoadLocalization();
        PersistentDataManager.LoadPlayerData("", "");
        PersistentDataManager.SkipLessons();   // the lesson about flares slows the game down until the player uses one
        return game;
    }

    /// <summary>The mission's plan. The units begin in rows along the edge of the desert, and walk while they fight.</summary>
    static string WritePlan() => $$"""
        {
            "place": "Sadir_Day", "middle": [0, -110], "reach": 120,
            "things": [{{string.Join(",\n", armies.Select(WriteArmy))}}],
            "win": [{ "when": "TimeExpired", "count": 100000 }],
        }
        """;

    static string WriteArmy((string Unit, int Count, float Z) army)
    {
        // Large kinds stand 8 to a row, 14 apart; the others 24 to a row, 4 apart. Rows are only 3
        // apart, so a large kind stays in a single row only up to a count of 8.
        var (unitsPerRow, spacing) = army.Unit is "Technical" or "TroopCarrier" or "Tank" or "AntiAirGun" or "MissileLauncher" or "Helicopter"
            ? (8, 14f)
            : (24, 4f);
        // Centres the row on X = 0 and moves each further row 3 up in Z by integer division. Three
        // tanks stand at X -21, -7 and 7; rifleman 25 is in column 1 of row 1, at X -44 and Z
        // -125. Invariant formatting keeps the decimal point that JSON needs, whatever the
        // culture.
        var spots = Enumerable.Range(0, army.Count).Select(i =>
            FormattableString.Invariant($"[{(i % unitsPerRow - Math.Min(unitsPerRow, army.Count) / 2f) * spacing}, {army.Z + i / unitsPerRow * 3}]"));
        // Begins with a comma because it continues the "set" object after m_HealthMax. The two
        // kinds left out get health alone.
        var walkSettings = army.Unit is "AntiAirGun" or "Infected0" ? "" : """
            , "AgentPathFollowScript.traversalMode": "PATROL", "AgentTankPhysicsMoveScript.m_MovementOnTargetAcquired": "ForceMove"
            """;
        return $$"""
            { "put": "Units/{{army.Unit}}", "at": [{{string.Join(", ", spots)}}], "set": { "HealthScript.m_HealthMax": 1e9{{walkSettings}} } }
            """;
    }
}
