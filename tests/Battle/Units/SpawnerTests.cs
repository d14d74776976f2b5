using System.Text.Json;

namespace Kestrova.Tests;

public class SpawnerTests
{
    static AgentWaveSpawner Spawner(WaveSpawnInfo wave, Action<AgentWaveSpawner>? set = null) =>
        new SceneObject("Waves") { Layer = (int)LayerType.Enemy }.Add<AgentWaveSpawner>(spawner =>
        {
            spawner.m_WaveSpawnList = [wave];
            spawner.m_MinimumSpawnProximity = 3;
            set?.Invoke(spawner);
        });

    static GroupSpawnInfo Group(int units, params SceneObject[] points) => new()
    {
        m_useRandSpawn = true, m_RandSpawnPointRef = points,
        m_SpawnTemplateList = [.. Enumerable.Repeat(FlatLand.Walker, units)],
    };

    [Fact]
    public void A_wave_from_a_layout_file_comes_at_its_time_once_its_point_is_free()
    {
        using var skirmish = FlatLand.NewSkirmish();
        var data = JsonDocument.Parse("""
            { "E": 1, "A": "1", "P": "3", "M": "path", "D": [1, 7, -1], "W": [
                { "A": 1, "T": 5, "TW": 3, "G": [{ "P": [0, 2], "S": ["Tests/Walker", "Tests/Nobody", "Tests/Walker"] }] }] }
            """).RootElement;
        var spawner = new SceneObject("Waves") { Layer = (int)LayerType.Enemy };
        AgentWaveSpawnerData.Load(spawner, data, [FlatLand.Point(9, 9), FlatLand.Point(30, 0)], [FlatLand.Point(0, 0)], []);
        var guard = Skirmish.Ally(position: new(1, 0, 0));
        guard.Tag = "Soldier";
        skirmish.Game.Run(5);
        Assert.Empty(FlatLand.Enemies);
        guard.Destroy();
        skirmish.Game.Run(1.1f);
        Assert.Single(FlatLand.Enemies);
        skirmish.Game.Run(3);
        Assert.Equal(2, FlatLand.Enemies.Count);
        skirmish.Game.Run(6);
        Assert.All(FlatLand.Enemies, unit => Assert.InRange(unit.Position.X, 20, 34));
    }

    [Fact]
    public void A_wave_s_clock_has_its_head_start_and_stands_in_a_pause()
    {
        using var skirmish = FlatLand.NewSkirmish();
        Spawner(new() { m_WaveStartTime = 5, m_WaveTimer = 3, m_GroupSpawnList = [Group(1, FlatLand.Point(0, 0))] });
        skirmish.Game.Run(2.1f);
        Time.Scale = 0;
        skirmish.Game.Run(30);
        Time.Scale = 1;
        Assert.Empty(FlatLand.Enemies);
        skirmish.Game.Run(0.3f);
        Assert.Single(FlatLand.Enemies);
    }

    [Fact]
    public void Units_that_come_on_a_hill_stand_on_it()
    {
        using var skirmish = FlatLand.NewSkirmish(height: 20);
        Spawner(new() { m_GroupSpawnList = [Group(1, FlatLand.Point(0, 0, 20))] });
        skirmish.Game.Run(1);
        Assert.Equal(20, Assert.Single(FlatLand.Enemies).Position.Y, 0.1f);
    }

    [Fact]
    public void An_aircraft_that_has_flown_before_comes_above_the_ground()
    {
        using var skirmish = FlatLand.NewSkirmish();
        var aircraft = new Template("Tests/Aircraft", o =>
        {
            o.Add<BoxCollider>(hull => hull.Centre = new(0, 30, 0));
            o.Add<FlightSimulation>();
        });
        Spawner(new() { m_GroupSpawnList = [new() { m_SpawnPointRef = FlatLand.Point(0, 0), m_SpawnTemplateList = [aircraft] }] });
        skirmish.Game.Run(1);
        Assert.Equal(0, Scene.Get<FlightSimulation>()!.Position.Y, 0.1f);
    }

    [Fact]
    public void A_wave_that_keeps_its_count_replaces_the_dead_and_uses_its_points_in_turn()
    {
        using var skirmish = FlatLand.NewSkirmish();
        SceneObject[] points = [FlatLand.Point(0, 0), FlatLand.Point(20, 0), FlatLand.Point(0, 20)];
        Spawner(new() { m_MaintainEnemyCount = true, m_DontRepeatSpawnPoint = true, m_GroupSpawnList = [Group(3, points)] });
        skirmish.Game.Run(1);
        Assert.Equal(3, FlatLand.Enemies.Select(unit => unit.Position).Distinct().Count());
        skirmish.Kill(FlatLand.Enemies[0]);
        skirmish.Game.Run(4);
        Assert.Equal(3, FlatLand.Enemies.Count);
    }

    [Fact]
    public void A_looping_wave_pauses_and_waits_until_none_of_its_units_is_left()
    {
        using var skirmish = FlatLand.NewSkirmish();
        Spawner(new() { m_Looping = true, m_LoopTime = 5, m_GroupSpawnList = [Group(1, FlatLand.Point(0, 0))] });
        skirmish.Game.Run(8);
        skirmish.Kill(Assert.Single(FlatLand.Enemies));
        Assert.Empty(FlatLand.Enemies);
        skirmish.Game.Run(0.2f);
        Assert.Single(FlatLand.Enemies);
    }

    [Fact]
    public void When_nobody_is_left_the_next_spawner_wakes_or_the_mission_hears_of_it()
    {
        using var skirmish = FlatLand.NewSkirmish();
        var events = new List<string>();
        MessageManagerScript.NamedEventList.Add((name, side) => events.Add($"{name} {side}"));
        var next = new SceneObject("Next").Add<WaveSpawnerScript>();
        Spawner(new() { m_GroupSpawnList = [Group(1, FlatLand.Point(0, 0))] },
            spawner => { spawner.m_NextWaveSpawnerList = [next]; spawner.m_SignalWhenExhausted = true; });
        skirmish.Game.Run(1);
        Assert.False(next.Owner.Active);
        skirmish.Kill(Assert.Single(FlatLand.Enemies));
        skirmish.Game.Run(0.1f);
        Assert.True(next.Owner.Active);
        Assert.Equal(["OnSpawnsExhausted TeamEnemy"], events);
        skirmish.Game.Run(5);
        Assert.Single(events);
    }

    [Fact]
    public void The_next_wave_comes_as_soon_as_few_are_left()
    {
        using var skirmish = FlatLand.NewSkirmish();
        new SceneObject("Anchor") { Tag = "RudidAnchor" };
        var first = Enumerable.Range(0, 3).Select(i => Skirmish.Enemy(position: new(i * 5, 0, 50))).ToList();
        first.ForEach(unit => unit.Add<NavAgent>());
        var spawner = Spawner(new() { m_WaveStartTime = 60, m_GroupSpawnList = [Group(2, FlatLand.Point(0, 0), FlatLand.Point(20, 0))] });
        new SceneObject("Clock").Add<WaveClock>(clock => { clock.MaxEnemiesLeft = 1; clock.Spawners = [spawner]; });
        skirmish.Game.Run(10);
        Assert.Equal(3, FlatLand.Enemies.Count);
        skirmish.Kill(first[0]);
        skirmish.Game.Run(3);
        Assert.Equal(2, FlatLand.Enemies.Count(unit => unit.Name == FlatLand.Walker.Name));
    }

    [Fact]
    public void A_squad_comes_together_from_where_the_player_does_not_look()
    {
        using var flight = new Flight([WeaponType.Cannon_K4C1]);
        Spawner(new() { m_GroupSpawnList = [Group(5, FlatLand.Point(0, 0), FlatLand.Point(200, 0), FlatLand.Point(-200, 0))] }, spawner =>
            spawner.ArrivalBehaviour = new() { Plan = new() { Together = 5 } });
        flight.Game.Run(5);
        Assert.Equal(5, FlatLand.Enemies.Count);
        Assert.All(FlatLand.Enemies, unit => Assert.InRange(MathF.Abs(unit.Position.X), 190, 210));
        Assert.Single(FlatLand.Enemies.Select(unit => MathF.Sign(unit.Position.X)).Distinct());
    }

    [Fact]
    public void While_the_player_sees_all_places_units_of_two_waves_wait_as_long_as_those_of_one()
    {
        using var flight = new Flight([WeaponType.Cannon_K4C1]);
        WaveSpawnInfo Wave() => new() { m_GroupSpawnList = [Group(1, FlatLand.Point(0, 0))] };
        Spawner(Wave(), spawner =>
        {
            spawner.m_WaveSpawnList = [Wave(), Wave()];
            spawner.ArrivalBehaviour = new();
        });
        flight.Game.Run(9);
        Assert.Empty(FlatLand.Enemies);
        flight.Game.Run(3);
        Assert.NotEmpty(FlatLand.Enemies);
    }

    [Fact]
    public void Nobody_comes_behind_a_house_where_they_would_have_to_step_out_into_view()
    {
        using var flight = new Flight([WeaponType.Cannon_K4C1]);
        flight.Game.Drawing.Ground = new(300);
        new SceneObject("Ground") { Layer = Layers.IndexOf("Ground") }.Add<GroundCollider>();
        Block("House", new(8, 12, 4), z: 0);
        Block("Rubble", new(8, 1, 12), z: 8);
        Spawner(new() { m_GroupSpawnList = [Group(3, FlatLand.Point(0, 8))] }, spawner =>
            spawner.ArrivalBehaviour = new() { Plan = new() { Together = 3 }, AlternativePlaces = [FlatLand.Point(120, 0)] });
        flight.Game.Run(4);
        Assert.Equal(3, FlatLand.Enemies.Count);
        Assert.All(FlatLand.Enemies, unit => Assert.InRange(unit.Position.X, 110, 130));

        static void Block(string name, Vector3 size, float z) => new SceneObject(name) { Layer = Layers.IndexOf("Building"), Position = new(0, size.Y / 2, z) }
            .Add<BoxCollider>(box => box.Size = size);
    }

    [Fact]
    public void Noise_and_challenges_choose_the_waves()
    {
        using var skirmish = FlatLand.NewSkirmish();
        var wild = new WaveSpawnInfo { m_Active = false, m_IsOnlyDesignForFrenzyMode = true, m_GroupSpawnList = [Group(1, FlatLand.Point(0, 0))] };
        var drawn = Group(0, FlatLand.Point(30, 0), FlatLand.Point(30, 30));
        drawn.m_useRandSpawnTemplateList = true;
        drawn.m_randSpawnList = [new(FlatLand.Walker, 1)];
        var challenge = new WaveSpawnInfo { m_Active = false, m_UnitSpawnType = UnitType.SoldierMG, m_GroupSpawnList = [drawn] };
        Spawner(wild, spawner =>
        {
            spawner.m_WaveSpawnList = [wild, challenge];
            spawner.destinationModifier = new() { traversalMode = TraverseMode.PATH, potentialDestinations = [FlatLand.Point(0, 40)] };
        });
        skirmish.Game.Run(1);
        Assert.Empty(FlatLand.Enemies);
        MessageManagerScript.OnFrenzyModeToggleDangerLevelEvent(areInfectedWild: true);
        skirmish.Game.Run(0.1f);
        Assert.Single(FlatLand.Enemies).Active = false;

        MessageManagerScript.StartNextWaveList(
            [new() { m_unityType = UnitType.SoldierMG, m_count = 2, m_waveStartTime = 1, m_ConcentratedSpawning = true }], removeUnitsAfterChallenge: true);
        skirmish.Game.Run(6);
        Assert.Equal(2, FlatLand.Enemies.Count);
        MessageManagerScript.DestoryPreWaveObj();   // removes the units of the previous challenge
        Assert.Empty(FlatLand.Enemies);
    }
}
