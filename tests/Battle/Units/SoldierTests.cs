namespace Kestrova.Tests;

public class SoldierTests
{
    static readonly string[] clips = ["Idle", "Walk", "Run", "Aim", "AimWalk", "AimRun", "Hit", "Fall", "Blown"];

    static AISoldierControllerScript Soldier(float speed = 0)
    {
        var man = Skirmish.Enemy();
        man.Add<Animator>(a => Array.ForEach(clips, clip => a.Add(new(clip, 1, loops: clip is not ("Hit" or "Fall" or "Blown")))));
        man.Add<MockRigidBodyScript>(m => m.On = false).m_VelocityMag = speed;
        return man.Add<AISoldierControllerScript>(s =>
        {
            s.m_IdleClip = "Idle";
            s.m_WalkClip = "Walk";
            s.m_RunClip = "Run";
            s.m_CombatIdleClip = "Aim";
            s.m_CombatWalkClip = "AimWalk";
            s.m_CombatRunClip = "AimRun";
            s.m_walkReaction = ["Hit"];
            s.m_DeathClip = ["Fall"];
            s.m_DeathClipForPlayerWeapon = ["Blown"];
            s.m_RunThreshold = 3;
        });
    }

    [Theory]
    [InlineData(0.2f, false, "Idle")]
    [InlineData(0.21f, false, "Walk")]
    [InlineData(2.9f, false, "Walk")]
    [InlineData(3, false, "Run")]
    [InlineData(0, true, "Aim")]
    [InlineData(3, true, "AimRun")]
    public void Speed_and_combat_choose_the_animation(float speed, bool fights, string clip)
    {
        using var skirmish = Skirmish.Endless();
        var soldier = Soldier(speed);
        if (fights)
            soldier.Send("OnTargetAcquired", Skirmish.Ally());

        skirmish.Game.Run(0.1f);
        Assert.Equal(clip, soldier.GetAnimation!.Current);
    }

    [Fact]
    public void A_hit_makes_a_soldier_stumble_and_a_kill_makes_it_fall()
    {
        using var skirmish = Skirmish.Endless();
        var soldier = Soldier(speed: 1);
        var hit = new SceneObject("Shot");
        skirmish.Game.Run(0.1f);
        soldier.Send("OnTakeDamage", hit);
        Assert.Equal("Hit", soldier.GetAnimation!.Current);
        skirmish.Game.Run(1.1f);
        Assert.Equal("Walk", soldier.GetAnimation.Current);
        soldier.Send("OnUnitDeath", true);
        skirmish.Game.Run(2);
        skirmish.Mission.setFTUEState();   // a lesson stops all units, but those on the ground must not stand up
        Assert.Equal("Blown", soldier.GetAnimation.Current);
        skirmish.Mission.SetIngameState();

        soldier.Send("OnUnitInfected", eInfectedState.TRANSITION);
        soldier.Owner.Active = false;
        soldier.Owner.Active = true;
        skirmish.Game.Run(0.1f);
        Assert.Equal("Walk", soldier.GetAnimation.Current);
    }
}
