/*
 * Checks when and where enemy waves appear. Spawner sets up one wave due after 5 seconds, and the
 * tests advance the clock and count the living enemies by their tag. To end a wave they send its
 * soldier a suicide message, which is what lets a looping wave return or the next spawner begin.
 */
namespace Kestrova.Tests;

using WaveSpawnInfo = WaveSpawnerScript.WaveSpawnInfo;

public class WaveTests
{
    static readonly Template soldier = new("Tests/WaveSoldier", o =>
    {
        o.Tag = "Soldier";
        o.Add<CapsuleCollider>(c => c.Centre = new(0, 1, 0));
        o.Add<TypeInfoScript>(type => type.m_UnitType = UnitType.SoldierMG);
        o.Add<HealthScript>();
    });

    static Skirmish NewSkirmish()
    {
        var skirmish = Skirmish.Endless();
        skirmish.Drone.Active = false;
        new SceneObject("Pool") { Tag = "ObjectPool" }.Add<PoolManagerScript>();
        return skirmish;
    }

    static WaveSpawnerScript Spawner(string name, Vector3 position, int units, Action<WaveSpawnInfo>? set = null)
    {
        var wave = new WaveSpawnInfo
        {
            m_WaveStartTime = 5,
            m_GroupSpawnList =
            [
                new()
                {
                    m_SpawnPointRef = new("Point") { Position = position },
                    m_SpawnPrefabList = [.. Enumerable.Repeat(soldier, units)],
                },
            ],
        };
        // The test can change the wave here, before the spawner gets it.
        set?.Invoke(wave);
        return new SceneObject(name) { Layer = (int)LayerType.Enemy }.Add<WaveSpawnerScript>(s =>
            { s.m_WaveSpawnList = [wave]; s.m_MinimumSpawnProximity = 3; });
    }

    /// <summary>
    /// Searches the scene anew at each use, so it shows the enemies of that moment.
    /// </summary>
    static List<SceneObject> Enemies => Scene.FindAllByTag("Soldier").FindAll(MissionManagerScript.IsEnemy);

    [Fact]
    public void A_wave_comes_at_its_time_one_by_one_as_the_point_comes_free()
    {
        using var skirmish = NewSkirmish();
        Spawner("Waves", new(0, 0, 0), 2);
        skirmish.Game.Run(5.2f);
        Assert.Empty(Enemies);
        skirmish.Game.Run(0.2f);
        var first = Assert.Single(Enemies);
        // The first soldier still stands on the spawn point, within the minimum distance of 3, so
        // the second is held back until it is moved away.
        skirmish.Game.Run(3);
        Assert.Single(Enemies);
        first.Position = new(50, 0, 0);
        skirmish.Game.Run(1.2f);
        Assert.Equal(2, Enemies.Count);
    }

    [Fact]
    public void A_looping_wave_comes_again_when_its_units_are_gone()
    {
        using var skirmish = NewSkirmish();
        Spawner("Waves", default, 1, wave => { wave.m_Looping = true; wave.m_LoopTime = 4; });
        // With a start at 5 and a loop time of 4, repeats would be due at 9 and 13. Only one
        // soldier exists, because the wave waits until its last unit is gone.
        skirmish.Game.Run(15);
        Assert.Single(Enemies).Send("OnSuicide");
        skirmish.Game.Run(0.2f);
        Assert.Single(Enemies);
    }

    [Fact]
    public void The_next_spawner_waits_for_the_first_and_the_last_tells_the_mission()
    {
        using var skirmish = NewSkirmish();
        var events = new List<string>();
        // Records name and side, so the final check also shows that the signal came just once.
        MessageManagerScript.NamedEventList.Add((name, side) => events.Add($"{name} {side}"));
        var first = Spawner("First", default, 1);
        var last = Spawner("Last", new(50, 0, 0), 1);
        first.m_NextWaveSpawnerList = [last];
        last.m_SignalWhenExhausted = true;
        skirmish.Game.Run(12);
        // The first spawner keeps its successor switched off as long as its own soldier lives.
        Assert.False(last.Owner.Active);
        Assert.Single(Enemies).Send("OnSuicide");
        // The second spawner counts its 5 seconds from when it is switched on, so its soldier is
        // there after 6.
        skirmish.Game.Run(6);
        Assert.Single(Enemies).Send("OnSuicide");
        // The signal is not sent along with the death but follows within the next second.
        Assert.Empty(events);
        skirmish.Game.Run(1);
        Assert.Equal(["OnSpawnsExhausted TeamEnemy"], events);
    }

    [Fact]
    public void Units_stand_on_the_ground_wherever_that_is()
    {
        using var skirmish = NewSkirmish();
        var hill = new SceneObject("Hill") { Layer = Layers.IndexOf("Ground"), Position = new(0, 20, 0) };
        hill.Add<BoxCollider>().Size = new(50, 2, 50);
        // The hill's top is at 20 + 1 = 21. The point hangs 1 metre above it, and the soldier must
        // be set down on the ground.
        Spawner("Waves", new(0, 22, 0), 1);
        skirmish.Game.Run(6);
        Assert.Equal(21, Assert.Single(Enemies).Position.Y, 0.01);
    }
}
