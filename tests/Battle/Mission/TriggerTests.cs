/*
 * Checks what sets a mission's triggers off and what their actions then do: units entering a
 * volume, statistics, waves, the clock, damage, victory or a call. Each test builds a small scene,
 * gives a trigger its actions, runs the game for a set time and looks at the objects that the
 * actions refer to. Time passes only when a test steps or runs the game, so the figures in the
 * runs decide what may have happened by each check. An action can name its target, or leave it out
 * and act on the unit that set the trigger off.
 */
namespace Kestrova.Tests;

public class TriggerTests
{
    /// <summary>
    /// The volume stands away from the origin, and a test sends a unit in by giving it the volume's
    /// position.
    /// </summary>
    static SceneObject Volume(TriggerCondition condition, params TriggerAction[] actions)
    {
        var volume = new SceneObject("Volume") { Position = new(100, 0, 0) };
        volume.Add<BoxCollider>(box => box.Size = new(10));
        volume.Add<MissionTriggerScript>(t => { t.m_TriggerCondition = condition; t.m_TriggerActions = actions; });
        return volume;
    }

    /// <summary>
    /// The body is kinematic, so the unit stays where a test puts it instead of being moved by
    /// physics.
    /// </summary>
    static SceneObject Walker(UnitType type, LayerType side)
    {
        var unit = Skirmish.Unit(type, side);
        unit.Add<Body>(body => body.IsKinematic = true);
        return unit;
    }

    /// <summary>
    /// The strike can go in two ways: the player uses it, or the mission ends and takes it back.
    /// Either way none is left and a further use fails.
    /// </summary>
    [Theory, InlineData(true), InlineData(false)]
    public void A_lent_air_strike_is_never_the_players_own(bool isCalled)
    {
        const string Strike = nameof(GiftType.AirStrike);
        using var skirmish = Skirmish.Endless();
        new SceneObject("Strike").Add<LentAirStrike>().Send("Offer");
        Assert.Equal(1, PersistentDataManager.GetNumGifts(Strike));
        // The lent strike counts as a gift during the mission but must not get into the saved
        // data, or the player would keep it.
        Assert.DoesNotContain(Strike, PersistentDataManager.SerializeToXML(PersistentDataManager.playerData));
        if (isCalled)
            Assert.True(PersistentDataManager.UseGift(Strike, saveImmediate: true));
        else
            MessageManagerScript.MissionEndEvent(MissionState.Completed);

        Assert.Equal(0, PersistentDataManager.GetNumGifts(Strike));
        Assert.False(PersistentDataManager.UseGift(Strike, saveImmediate: true));
    }

    [Fact]
    public void A_volume_acts_on_the_units_that_it_was_made_for()
    {
        using var game = new Game();
        var lamp = new SceneObject("Lamp") { Active = false };
        var volume = Volume(
            new()
            {
                m_UnitType = UnitType.AnyVehicle, m_Layer = Layers.Mask("TeamEnemy"),
                m_TriggerThreshold = 1, m_TriggerLimit = 3,   // the second and the third unit
                m_TriggerDelay = 2,   // only for SetInactiveDelay
            },
            new() { m_Action = MissionAction.SetActive, m_Reference = lamp },
            new() { m_Action = MissionAction.SetInactiveDelay });
        // The first two must be ignored, one for its type and one for its side. Of the four enemy
        // jeeps, units[2] only uses up the threshold of 1, and units[5] comes after the limit of
        // 3.
        SceneObject[] units =
        [
            Walker(UnitType.SoldierMG, LayerType.Enemy), Walker(UnitType.Jeep, LayerType.Ally),
            .. Enumerable.Range(0, 4).Select(_ => Walker(UnitType.Jeep, LayerType.Enemy)),
        ];
        game.Step();
        // The second and the third enemy vehicle, units[3] and units[4], set the volume off: each lights the lamp, and vanishes later.
        foreach (var unit in units)
        {
            // This looks at the lamp before the unit goes in, so it shows the work of the units
            // before: units[3] lights it, which is first seen at units[4].
            Assert.Equal(unit == units[4] || unit == units[5], lamp.Active);
            unit.Position = volume.Position;
            game.Run(0.2f);
        }

        // units[3] went in 0.6 seconds ago and units[4] 0.4, both less than the delay of 2. After
        // the next run it is 2.6 and 2.4, and both are gone.
        Assert.All(units, unit => Assert.True(unit.Active));
        game.Run(2);
        Assert.Equal([true, true, true, false, false, true], units.Select(unit => unit.Active));
    }

    [Fact]
    public void A_unit_that_sets_a_volume_off_is_not_destroyed_in_place_of_a_target_that_is_gone()
    {
        using var game = new Game();
        var gate = new SceneObject("Gate");
        var walker = new SceneObject("Walker");
        var volume = Volume(new(), new TriggerAction { m_Action = MissionAction.Destroy, m_Reference = gate });
        // The action did have a target, so its loss must not be taken for an action without one,
        // which would hit the walker.
        gate.Destroy();
        game.Step();
        volume.Get<MissionTriggerScript>()!.TriggerActions(walker);
        Assert.True(walker.Active);
    }

    [Theory, InlineData(true), InlineData(false)]
    public void Units_wait_until_a_trigger_lets_them_go(bool waitsForStatistic)
    {
        using var game = new Game();
        // There is no Skirmish here to start the statistics, so the test does it before the
        // trigger needs them.
        StatManagerScript.Init();
        var unit = new SceneObject("Convoy");
        var follower = unit.Add<AgentPathFollowScript>(f => f.traversalMode = TraverseMode.PATH);
        var mover = unit.Add<AgentTankPhysicsMoveScript>(m => m.m_MovementOnTargetAcquired = AIMovementOnTargetAcquired.Ignore);
        var letGo = new TriggerAction { m_Action = MissionAction.SetTraversalMode, m_Reference = unit };
        // Null when a statistic lets the unit go, which turns the calls on the volume's trigger
        // below into no-ops.
        var trigger = waitsForStatistic ? null : Volume(new(), letGo);
        if (waitsForStatistic)
            new SceneObject("Trigger").Add<MissionStatTriggerScript>(t =>
            {
                t.m_TriggerActions = [letGo];
                t.m_TriggerConditions = [new() { m_StatKey = StatTriggerKey.AlliesAtPoint, m_TriggerThreshold = 4 }];
            });

        game.Step();
        // The trigger stops the unit at setup and later gives back its former modes. If a second
        // setup stored the modes again, it would store NONE and ForceStop, and the unit would
        // never leave.
        trigger?.Get<MissionTriggerScript>()!.setupdata();   // set up again, which must change nothing
        AssertMoves(TraverseMode.NONE, AIMovementOnTargetAcquired.ForceStop);
        trigger?.Get<MissionTriggerScript>()!.TriggerActions(unit);
        // This reaches the threshold of 4 in the case with a statistic. The volume's trigger has
        // already acted by then.
        MessageManagerScript.SetStatEvent("AlliesAtPoint", 4, UniqueUnitType.None);
        AssertMoves(TraverseMode.PATH, AIMovementOnTargetAcquired.Ignore);

        void AssertMoves(TraverseMode traversalMode, AIMovementOnTargetAcquired onTargetAcquired)
        {
            Assert.Equal(traversalMode, follower.traversalMode);
            Assert.Equal(onTargetAcquired, mover.m_MovementOnTargetAcquired);
        }
    }

    [Fact]
    public void Statistics_set_a_trigger_off_once_when_all_have_come_far_enough()
    {
        using var game = new Game();
        StatManagerScript.Init();
        var gate = new SceneObject("Gate");
        var waves = new SceneObject("Waves") { Active = false };
        waves.Add<AgentWaveSpawner>(spawner => spawner.m_Active = false);
        new SceneObject("Trigger").Add<MissionStatTriggerScript>(t =>
        {
            t.m_TriggerConditions =
            [
                new() { m_StatKey = StatTriggerKey.ZombieEnemiesKilled, m_TriggerThreshold = 3 },
                new() { m_StatKey = StatTriggerKey.Score, m_TriggerThreshold = 50 },
            ];
            t.m_TriggerActions =
            [
                new() { m_Action = MissionAction.Destroy, m_Reference = gate },
                new() { m_Action = MissionAction.SetWaveSpawnerActive, m_Reference = waves, m_Delay = 5 },
            ];
        });
        game.Step();

        void Count(string statistic, float amount) => MessageManagerScript.IncStatEvent(statistic, amount, UniqueUnitType.None);
        // The score is past its 50 at once, but 2 of 3 zombies are not enough, and a statistic
        // that no condition names doesn't help.
        Count("MissionScore", 60);
        Count("AnyZombieEnemiesKilled", 2);
        Count("SomethingElse", 100);
        Assert.True(gate.Active);
        Count("AnyZombieEnemiesKilled", 1);
        // The third zombie destroys the gate at once, while the waves still wait for their own
        // delay of 5 seconds.
        Assert.False(gate.Active || waves.Active);
        game.Run(5.1f);
        Assert.True(waves.Active && waves.Get<AgentWaveSpawner>()!.m_Active);

        // The gate is brought back so that a second firing would show: a fourth zombie still meets
        // both conditions but must not destroy it again.
        gate.Active = true;
        Count("AnyZombieEnemiesKilled", 1);
        Assert.True(gate.Active);
    }

    [Fact]
    public void A_wave_and_the_clock_set_triggers_off()
    {
        using var skirmish = Skirmish.Endless();
        var wave = new WaveSpawnInfo { m_WaveStartTime = 3 };
        var lamps = new[] { new SceneObject("Lamp") { Active = false }, new("Lamp") { Active = false } };
        new SceneObject("Waves").Add<AgentWaveSpawner>(spawner => spawner.m_WaveSpawnList = [wave]);
        foreach (var (i, lamp) in lamps.Index())
            new SceneObject("Trigger").Add<MomentTrigger>(t =>
            {
                // Both triggers have the second 6, but the first also has a wave that starts at 3.
                // At 4.5 seconds only its lamp is lit, so it went by the wave; the other follows
                // by 6.5.
                t.Wave = i == 0 ? [wave] : null;
                t.Second = 6;
                t.m_TriggerActions = [new() { m_Action = MissionAction.SetActive, m_Reference = lamp }];
            });

        bool[] Lit() => [.. lamps.Select(lamp => lamp.Active)];
        skirmish.Game.Run(2.5f);
        Assert.Equal([false, false], Lit());
        skirmish.Game.Run(2);
        Assert.Equal([true, false], Lit());
        skirmish.Game.Run(2);
        Assert.Equal([true, true], Lit());
    }

    [Fact]
    public void A_half_ruined_thing_and_a_victory_set_triggers_off()
    {
        using var skirmish = Skirmish.Endless();
        var tower = new SceneObject("Tower");
        var messages = new List<string>();
        var walls = tower.Add<HealthScript>(health => { health.m_HealthMax = 100; health.m_Health = 100; });
        MessageManagerScript.HUDMessageEventList.Add((words, _, _, _) => messages.AddRange(words));
        TriggerAction[] CreateMessage(string words) => [new() { m_Action = MissionAction.ShowHUDMessage, m_Parameter = words }];
        new SceneObject("Trigger").Add<MomentTrigger>(t =>
        {
            t.Halved = [tower];
            t.m_TriggerActions = CreateMessage("Hold on.");
        });
        new SceneObject("Trigger").Add<VictoryTrigger>(t => t.m_TriggerActions = CreateMessage("Home: {0}."));
        skirmish.Game.Run(1);
        Assert.Empty(messages);
        // 49 of 100 is just below half. The later check of the whole list also shows that this
        // message comes only once.
        walls.m_Health = 49;
        skirmish.Game.Run(1);
        Assert.Equal(["Hold on."], messages);
        // The number must be set before the mission ends, because the victory message puts it in
        // place of {0}.
        MessageManagerScript.SetStatEvent("AllSoldierAlliesRemaining", 8, UniqueUnitType.None);
        MissionManagerScript.Instance!.EndMission(MissionState.Completed);
        skirmish.Game.Run(3);
        Assert.Equal(["Hold on.", "Home: 8."], messages);
    }

    /// <summary>
    /// The second figure sets the time of the checks, 0.1 seconds before and after it. The near
    /// piece must act by the first check, at 0.1 seconds. The far one must still wait at 5.9 and
    /// have acted by 6.1.
    /// </summary>
    [Theory, InlineData(0, 0.2f), InlineData(300, 6)]
    public void A_set_piece_waits_for_the_player_s_eyes_but_not_for_long(float distance, float waits)
    {
        using var flight = new Flight([WeaponType.Cannon_K4C1]);
        var bridge = new SceneObject("Bridge");
        var piece = new SceneObject("Stage") { Position = new(distance, 0, 0) };
        piece.Add<SetPiece>(p => p.m_TriggerActions = [new() { m_Action = MissionAction.Destroy, m_Reference = bridge }]);
        flight.Game.Run(2);
        // Two seconds pass without effect even for the near piece, since nothing has called it
        // yet.
        Assert.True(bridge.Active);
        piece.Send("OnCalled");
        flight.Game.Run(waits - 0.1f);
        Assert.Equal(distance == 0, !bridge.Active);
        flight.Game.Run(0.2f);
        Assert.False(bridge.Active);
    }
}
