using System.Text.Json;

namespace World.Tests;

/// <summary>Reads all shipped missions, and finds wrong names, spots inside walls and the like.</summary>
public sealed class MissionFileTests : IDisposable
{
    /// <summary>Arrivals that a wave needs.</summary>
    const int MinArrivals = 4;

    /// <summary>Sides from which squads need to arrive: one is closed to them while the player looks at it.</summary>
    const int MinSides = 2;
    const float MinStartDistance = 12;
    const float StandingRadius = 1;

    readonly Game game = new();
    readonly List<string> faults = [];

    public static TheoryData<string> All => [.. MissionNames.All];

    public MissionFileTests()
    {
        GameAssemblies.RegisterTemplates();
        game.Scenes.Sources.Add(MissionScene.Find);
        game.Log.Written += (level, text) =>
        {
            if (level != LogLevel.Note)
                faults.Add(text);
        };
    }

    public void Dispose() => game.Dispose();

    [Fact]
    public void A_letter_stands_for_one_thing()
    {
        using var letters = JsonDocument.Parse(Resources.Text("missions/letters")!, new() { CommentHandling = JsonCommentHandling.Skip });
        var names = letters.RootElement.EnumerateObject().Select(letter => letter.Name).ToList();
        Assert.Equal(names.Distinct(), names);
    }

    [Theory, MemberData(nameof(All))]
    public void A_mission_can_be_played_as_it_is_written(string id)
    {
        Assert.True(MissionStart.Play(id), $"mission.json has no row for {id}");
        game.Run(0.1f);
        var mission = MissionManagerScript.Instance!;
        var record = mission.Currentmissiondata!;
        Assert.Equal(id, record.pk);
        Assert.True(record.objectivePK == "" || record.objective != null, $"achievement.json has no row for {record.objectivePK}");
        Assert.Equal(record.sceneArtName, MissionPlan.Parse(Resources.Text($"missions/{id}")!).Place);

        Assert.All(mission.m_WinRules.Concat<Rule>(mission.m_LossRules), rule =>
        {
            AssertText(rule.m_DisplayString);
            AssertText(rule.m_MessageKey);
        });
        Assert.All(mission.m_LossRules.Where(rule => rule.m_Condition == LossCondition.EnemyAtPoint), rule => Assert.True(rule.m_MessageKey != "",
            $"{id}.json doesn't say whether the enemies at the point have broken through or got away: 'EnemyAtPoint' needs 'says'"));
        Assert.All(mission.m_WinRules, rule => Assert.True(rule.m_Threshold > 0 || rule.m_Condition != WinCondition.EnemiesKilled,
            $"eventcondition.json has no number for {mission.GetWinConditionStatsKey(rule)}, and {id}.json has no 'count'"));
        if (record.objective?.primaryEventCondition is { } goal && goal.statKey != StatsKey.MissionCompleted)
            Assert.Contains(mission.m_WinRules, rule =>
                StatsKey.Parse(mission.GetWinConditionStatsKey(rule)) == goal.statKey && rule.m_Threshold == goal.target);

        var spawners = Scene.GetAll<AgentWaveSpawner>();
        Assert.NotEmpty(spawners);
        if (mission.isWinRulePresent(WinCondition.EnemiesKilled))
            Assert.Contains(spawners, spawner => Array.Exists(spawner.m_WaveSpawnList, wave => wave.m_Looping));

        var calledSpawners = Scene.GetAll<ActionTrigger>().SelectMany(trigger => trigger.m_TriggerActions).SelectMany(action => action.m_ReferenceList)
            .SelectMany(thing => thing.GetAll<AgentWaveSpawner>());
        Assert.All(mission.m_WinRules.Where(rule => rule.m_Condition == WinCondition.EnemiesKilled), rule =>
            AssertEnoughCome(rule, mission, [.. spawners.Union(calledSpawners).SelectMany(spawner => spawner.m_WaveSpawnList)]));
        spawners.ForEach(AssertWays);
        mission.startMission();
        game.Run(1);
        Assert.True(faults.Count == 0, string.Join('\n', faults.Distinct()));   // sentences that help authors of missions
    }

    /// <summary>A key without a text becomes "]key[".</summary>
    static void AssertText(string key) => Assert.False(key != "" && LocalizationPlatform.GetEnglishText(key).StartsWith(']'), key);

    /// <summary>Enough units must come for a victory even if as many get away as the player may let through.</summary>
    static void AssertEnoughCome(WinRule rule, MissionManagerScript mission, WaveSpawnInfo[] waves)
    {
        var loopingUnits = CountWanted(looping: true);
        var singleUnits = mission.Enemies().Count(IsWanted) + CountWanted(looping: false);
        var maxEscaped = mission.m_LossRules.Where(loss => loss.m_DeactivateUnitAtPoint && (loss.m_UnitType & rule.m_UnitType) != 0)
            .Sum(loss => loss.m_Threshold - 1);
        Assert.True(loopingUnits > 0 || singleUnits - maxEscaped >= rule.m_Threshold, $"{rule.m_Threshold} {rule.m_UnitType} are to be killed, and fewer may come");

        int CountWanted(bool looping) => waves.Where(wave => wave.m_Looping == looping).SelectMany(wave => wave.m_GroupSpawnList)
            .SelectMany(group => group.m_SpawnTemplateList).Count(unit => IsWanted(unit!.Prototype));
        bool IsWanted(SceneObject unit) => (TypeInfoScript.UnitTypeOf(unit) & rule.m_UnitType) != 0;
    }

    static void AssertWays(AgentWaveSpawner spawner)
    {
        var destinations = spawner.destinationModifier?.potentialDestinations ?? [.. spawner.ArrivalBehaviour!.FinalDestinations];
        foreach (var group in spawner.m_WaveSpawnList.SelectMany(wave => wave.m_GroupSpawnList))
        {
            AssertArrivals(group, spawner);
            AssertWay(group, spawner.ArrivalBehaviour!, destinations);
        }
    }

    /// <summary>Checks that a group has enough points of arrival, and that they aren't too close to each other.</summary>
    static void AssertArrivals(GroupSpawnInfo group, AgentWaveSpawner spawner)
    {
        var starts = spawner.ArrivalBehaviour!.GetPlaces(group).Select(point => point.Position).ToArray();
        var isSquad = spawner.ArrivalBehaviour.Plan.Together > 1;
        var needed = isSquad ? MinSides : MinArrivals;
        Assert.True(starts.Length >= needed, $"'{spawner.Owner.Name}' has {starts.Length} arrivals, and needs {needed}.");
        if (isSquad)   // squads spread out by themselves
            return;

        Assert.All(starts, start => Assert.False(Array.Exists(starts, other => other != start && Vector3.Distance(other, start) < MinStartDistance),
            $"'{spawner.Owner.Name}' has another arrival within {MinStartDistance} m of {start}."));
    }

    static void AssertWay(GroupSpawnInfo group, ArrivalBehaviour arrival, List<SceneObject> destinations)
    {
        var starts = arrival.GetPlaces(group).Select(point => point.Position).ToArray();

        var path = new NavPath();
        var areas = group.m_SpawnTemplateList[0]!.Prototype.Get<NavAgent>()?.Areas ?? Navigation.LandAreas;
        if (group.m_SpawnTemplateList[0]!.Prototype.Get<Relocation>() != null || arrival.Plan.Each)   // units halt at each destination
            Assert.All(destinations,
                destination => Assert.True(MissionManagerScript.TransformWithinLevelConstraint(destination), $"The player can't reach {destination.Position}."));

        foreach (var start in starts.Concat(arrival.AlternativePlaces.Select(point => point.Position)))
            foreach (var end in destinations.Select(point => point.Position))
            {
                Assert.True(Navigation.TryFindNearest(start, StandingRadius, out _, areas), $"Nobody can stand at {start}.");
                Assert.True(Navigation.FindPath(start, end, path, areas) == PathStatus.Complete, $"There is no way from {start} to {end}.");
            }
    }

    [Fact]
    public void The_examples_of_the_guide_work()
    {
        MissionStart.LoadProgress();
        var guide = Resources.Text("missions/guide")!;
        var plan = string.Concat(guide.Split("```").Where((_, i) => i % 2 == 1).Select(code => code["jsonc".Length..]));
        Scene.Load("test", () => MissionScene.Build("test", plan));
        game.Run(0.1f);
        Assert.Empty(faults);
        Assert.Equal([150, 150], Scene.FindAllByTag("Soldier").Select(marine => marine.Get<HealthScript>()!.m_HealthMax));
        Assert.Empty(Scene.GetAll<AgentWaveSpawner>());
        Scene.Get<MissionTriggerScript>()!.TriggerActions(Scene.FindByTag("Soldier")!);
        var spawners = Scene.GetAll<AgentWaveSpawner>();
        Assert.Equal(3, spawners.Count(spawner => spawner.m_Active));
        spawners.ForEach(AssertWays);
    }

    [Theory, InlineData("gift"), InlineData("challenge"), InlineData("neither")]
    public void Extra_waves_come_for_gifts_and_challenges(string comesWith)
    {
        const string Mission = "Challenge_T1_C4";
        const string Challenge = "TinOpener_10";
        MissionStart.LoadProgress();
        PersistentDataManager.SetCurrentMission(Mission);
        StaticDataFinder.GetGift("AirStrike")!.type = GiftType.Sabotage;
        if (comesWith == "gift")
            PersistentDataManager.PurchaseGift("AirStrike", 2);

        Scene.Load("test", () =>
        {
            MissionScene.Build(Mission, $$"""
                {
                    "place": "Sadir_Day", "extra": { "Sabotage": ["ambush"], "{{Challenge}}": ["ambush"] },
                    "waves": [{ "name": "ambush", "wait": true, "times": "0:1R", "arrive": { "R": { "from": [112, -5], "to": [9, -2] } } }],
                    "win": [{ "when": "TimeExpired", "count": 60 }],
                }
                """);
            if (comesWith == "challenge")
                MissionChallengeManager.Self.AnalystsDictionary[Mission] =
                    [StaticAchievementManager.BuildAnalyst(StaticDataFinder.GetAchievementFromPK(Challenge)!, loadProgress: false)];
        });
        game.Run(0.1f);
        MissionManagerScript.Instance!.startMission();
        game.Run(1);
        Assert.Equal(comesWith == "neither" ? 0 : 1, Scene.FindAllByTag("Soldier").Count);
        MissionManagerScript.Instance.EndMission(MissionState.Completed);
        game.Run(2);
        Assert.Equal(comesWith == "gift" ? 1 : 0, PersistentDataManager.GetNumGifts("AirStrike"));
        Assert.Empty(faults);
    }

    [Fact]
    public void A_wave_may_wait_until_nobody_of_it_is_left()
    {
        MissionStart.LoadProgress();
        Scene.Load("test", () => MissionScene.Build("test", """
            {
                "place": "Sadir_Day", "win": [{ "when": "TimeExpired", "count": 60 }],
                "waves": [{ "times": "0:2R ↻5", "whenGone": true, "arrive": { "R": { "from": [[112, -5], [112, 9]], "to": [9, -2] } } }],
            }
            """));
        game.Run(0.1f);
        MissionManagerScript.Instance!.startMission();
        game.Run(8);
        var soldiers = Scene.FindAllByTag("Soldier");
        Assert.Equal(2, soldiers.Count);
        soldiers[0].Send("OnSuicide");
        game.Run(12);
        Assert.Equal([soldiers[1]], Living());
        soldiers[1].Send("OnSuicide");
        Assert.True(game.RunUntil(() => Living().Count == 2, 30));   // new ones wait while the player looks at their arrival

        static List<SceneObject> Living() => Scene.FindAllByTag("Soldier").FindAll(man => man.ActiveInScene);
    }

    [Theory]
    [InlineData(""" "noise": { "MeterMaxValue": 20 } """)]
    [InlineData(""" "things": [{ "set": { "FrenzyModeController.MeterMaxValue": 20 } }] """)]
    public void A_mission_may_listen_to_the_noise_of_weapons(string meter)
    {
        MissionStart.LoadProgress();
        Scene.Load("test", () => MissionScene.Build("test", $$"""{ "place": "Karvel_Day", {{meter}} }"""));
        game.Run(0.1f);
        Assert.True(MissionManagerScript.Instance!.isFrenzyActive());
        Assert.Equal(20, MissionManagerScript.Instance.m_FrenzyModeController!.MeterMaxValue);
        Assert.Contains(Scene.ActiveObjects, o => o.Name == "Noise");
        Assert.Empty(faults);
    }

    [Fact]
    public void A_way_leads_through_its_spots_as_they_are_written_with_a_name_or_without()
    {
        MissionStart.LoadProgress();
        Scene.Load("test", () => MissionScene.Build("test", """
            { "place": "Sadir_Day", "spots": { "gate": [20, 0] }, "home": [[10, 0], "gate", [30, 0]] }
            """));
        game.Run(0.1f);
        var wayHome = MissionManagerScript.Instance!.destinationModifier!.potentialDestinations;
        Assert.Equal([10, 20, 30], wayHome.Select(spot => spot.Position.X));
    }

    [Theory]
    [InlineData("""{ "wavez": [] }""", "line 1")]
    [InlineData("""{ "middle": [1] }""", "[1] is no spot")]
    [InlineData("""{ "win": [{ "when": "EnemiesKiled" }] }""", "win[0].when")]
    [InlineData("""{ "middle": "nowhere" }""", "nothing is called 'nowhere'")]
    [InlineData("""{ "things": [{ "put": "Units/Tonk" }] }""", "there is no template 'Units/Tonk'")]
    [InlineData("""{ "things": [{ "set": { "HealthScript.m_Helth": 1 } }] }""", "a HealthScript has no 'm_Helth'")]
    [InlineData("""{ "triggers": [{ "wave": "attack 2" }] }""", "there is no wave 'attack 2'")]
    [InlineData("""{ "set": { "m_FrenzyModeController": {} } }""", "a MissionManagerScript has no 'm_FrenzyModeController'")]
    [InlineData("""{ "waves": [{ "times": "0:4R 35", "arrive": {} }] }""", "'35' is no wave")]
    [InlineData("""{ "waves": [{ "times": "0:4R", "arrive": { "J": {} } }] }""", "R of '0:4R' needs one way to arrive")]
    public void A_mistake_in_a_plan_is_told(string plan, string fault)
    {
        Scene.Load("test", () => MissionScene.Build("test", plan));
        game.Run(0.1f);
        Assert.Contains(faults, text => text.Contains(fault));
    }
}
