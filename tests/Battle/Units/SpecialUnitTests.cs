/*
 * Plays out small battles in simulated time and checks effects that ordinary soldiers lack:
 * suicide attacks, poisoned ground, debris, changing sides and homing bomblets. A test first
 * creates its skirmish or game, because the scene objects made afterwards are never handed one. It
 * then attaches the script to be tested, triggers it by a velocity, a message or a direct call,
 * and reads health, positions or targets. Where time matters, the runs are cut just before and
 * just after the moment of change.
 */
namespace Kestrova.Tests;

public class SpecialUnitTests
{
    [Fact]
    public void A_suicide_attacker_dies_at_its_target_or_when_its_time_is_up()
    {
        using var skirmish = Skirmish.Endless();
        var runner = Attacker(0, 0);
        var timedAttacker = Attacker(20, 2);
        // A life span of 0 means no time limit: this attacker must still live after 6.9 seconds.
        var idler = Attacker(40, 0);
        Wall(3, LayerType.Building);
        Wall(6, LayerType.Ally);
        runner.Get<Body>()!.Velocity = new(5, 0, 0);
        // At 5 m/s the runner would reach x = 9.5 if nothing stopped it. The ally wall begins at
        // 5.5, so dying there leaves it between 4 and 6, past the building at 3.
        skirmish.Game.Run(1.9f);
        Assert.True(IsDead(runner));
        Assert.False(IsDead(timedAttacker));
        Assert.InRange(runner.Position.X, 4, 6);   // the runner ignores the building
        // Brings the total to 6.9 seconds, well past the life span of 2 that had not yet run out
        // at 1.9.
        skirmish.Game.Run(5);
        Assert.True(IsDead(timedAttacker));
        Assert.False(IsDead(idler));

        static bool IsDead(SceneObject unit) => unit.Get<HealthScript>()!.m_Dead;

        static SceneObject Attacker(float x, float lifeSpan)
        {
            var unit = Skirmish.Enemy(position: new(x, 0, 20));
            // Without gravity or rotation only the given velocity moves the body, so the distances
            // can be worked out.
            unit.Add<Body>(body => { body.UsesGravity = false; body.FreezesRotation = true; });
            unit.Add<SuicideScript>(s => { s.m_LifeSpan = lifeSpan; s.TargetLayerList = [LayerType.Ally]; });
            return unit;
        }

        // The building is a trigger and so lets the runner through, but still reports contact. It
        // thus tests the layer list and not the physics.
        static void Wall(float x, LayerType side) => new SceneObject("Wall") { Position = new(x, 0, 20), Layer = (int)side }
            .Add<BoxCollider>(box => { box.Size = new(1, 3, 3); box.IsTrigger = side == LayerType.Building; });
    }

    [Fact]
    public void Poisoned_ground_hurts_soldiers_while_they_stand_on_it()
    {
        using var skirmish = Skirmish.Endless();
        var zone = new SceneObject("Poison") { Layer = Layers.IndexOf("Trigger") };
        zone.Add<SphereCollider>(ball => { ball.Radius = 1; ball.IsTrigger = true; });
        var units = new[] { Skirmish.Enemy(position: new(4, 0, 0)), Skirmish.Enemy(UnitType.SoldierHazmat), Skirmish.Enemy(UnitType.Tank) };
        // The damage radius of 6 decides who is hurt, not the collider's radius of 1: the first
        // unit stands 4 metres away.
        zone.Add<RadiationZone>().SetDamage(new RadiationDamage(radius: 6, damage: 10, interval: 1));
        skirmish.Game.Run(1.5f);
        // Two hits of 10 within 1.5 seconds: at an interval of 1 second, the first cannot wait a
        // full interval. The hazmat soldier and the tank are immune.
        Assert.Equal([80, 100, 100], units.Select(unit => unit.Get<HealthScript>()!.m_Health));
        units[0].Position = new(9, 0, 0);
        skirmish.Game.Run(2);
        Assert.Equal(80, units[0].Get<HealthScript>()!.m_Health);
        // Back inside for half a second, the soldier takes one more hit, from 80 to 70. The zone
        // is then switched off, and three more seconds must cost nothing.
        units[0].Position = default;
        skirmish.Game.Run(0.5f);
        zone.Active = false;
        skirmish.Game.Run(3);
        Assert.Equal(70, units[0].Get<HealthScript>()!.m_Health);
    }

    [Fact]
    public void Debris_flies_apart_and_is_whole_again_for_the_next_explosion()
    {
        using var game = new Game();
        var debris = new SceneObject("Debris") { Position = new(5, 1, 0) };
        // ToArray creates the pieces once. Left lazy, the query would add new children whenever it
        // is enumerated, and the checks below would look at other pieces than the script moves.
        var pieces = new[] { -1f, 1 }.Select(x => debris.Child("Piece", new(x, 0, 0), piece =>
        {
            piece.Add<BoxCollider>();
            piece.Add<Body>(body => body.UsesGravity = false);
        })).ToArray();
        debris.Add<ShrapnelScript>(s => s.m_ShrapnelList = [.. pieces.Select(piece => new ShrapInfo(piece) { m_ExplosionForce = 500 })]);
        // This message sets off the explosion, so the script and its list of pieces must be in
        // place before it.
        debris.Send("OnSpawnedBy", debris);
        game.Run(3);
        Assert.All(pieces, piece => Assert.True(piece.LocalPosition.Length() > 2));
        // The debris is still active after 8.4 seconds and gone after 8.7, so its end lies between
        // the two.
        game.Run(5.4f);
        Assert.True(debris.Active);
        game.Run(0.3f);
        Assert.False(debris.Active);
        Assert.Equal([new(-1, 0, 0), new(1, 0, 0)], pieces.Select(piece => piece.LocalPosition));
    }

    [Fact]
    public void An_enemy_that_is_won_over_fights_its_old_friends()
    {
        using var skirmish = FlatLand.NewSkirmish();
        var turncoat = Soldier(0);
        var friend = Soldier(5);
        skirmish.Game.Run(2);
        turncoat.Get<ToggleAlly>()!.ChangeLayer();
        skirmish.Game.Run(3);
        // The child must change sides too, or the weapon would still count as an enemy's.
        Assert.True(MissionManagerScript.IsAlly(turncoat.Children[0]));
        // The soldier was set to look for TeamAlly only. Choosing its friend, still an enemy,
        // shows that the target layer was turned around as well.
        Assert.Equal(friend, turncoat.Get<AITargetSelectionScript>()!.m_Target);

        static SceneObject Soldier(float x) => FlatLand.Walker.New(new(x, 0, 0), configure: o =>
        {
            o.Child("Weapon").Layer = o.Layer;
            o.Add<AITargetSelectionScript>(t =>
            {
                t.m_TargetTagList = ["Soldier"];
                t.m_TargetLayer = Layers.Mask("TeamAlly");
            });
            o.Add<ToggleAlly>(t => t.canTurn = true);
        });
    }

    [Fact]
    public void Homing_bomblets_share_the_enemies_ahead_among_them()
    {
        using var skirmish = Skirmish.Endless();
        var enemies = new[] { -10, 0, 10 }.Select(x => Skirmish.Enemy(position: new(x, 0, 60))).ToHashSet();
        var bomb = new SceneObject("Bomb");
        // The query is lazy: the bomblets are created only when SetEquals reads it. The target is
        // read straight after the message, with no frame run in between.
        var chosen = Enumerable.Range(0, 40).Select(_ =>
        {
            var bomblet = new SceneObject("Bomblet");
            bomblet.Add<Body>();
            bomblet.Add<ProjectileScript>();
            bomblet.Add<HomingClusterSkeetScript>(b => b.m_RandomSpread = 0);
            bomblet.Send("OnSpawnedBy", bomb);
            return bomblet.Get<ProjectileScript>()!.m_Target!;
        });
        // Holds only if all three enemies were chosen at least once among 40 bomblets and nothing
        // else was.
        Assert.True(enemies.SetEquals(chosen));
    }
}
