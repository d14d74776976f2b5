/*
 * Checks how a unit catches the infection, turns after a delay and rises as one of the infected,
 * and how rescue or a timely death prevents it. Victim makes a walker that can fall sick and is
 * replaced by the `infected` template. Infection comes from bites or straight from AddDamage, and
 * InfectedCount shows whether someone new has risen.
 */
namespace Kestrova.Tests;

public class InfectionTests
{
    static readonly Template infected = new("Tests/Infected", o =>
    {
        o.Tag = "Soldier";
        o.Layer = (int)LayerType.Zombie;
        o.Add<CapsuleCollider>();
        o.Add<TypeInfoScript>(type => type.m_UniqueUnitType = UniqueUnitType.Zombie_Normal);
        o.Add<HealthScript>();
        o.Add<NavAgent>();
        o.Add<AgentPathFollowScript>();
        o.Add<UnitInfectionScript>();
    });

    /// <summary>
    /// A negative time means that the unit never turns, however sick it is.
    /// </summary>
    static SceneObject Victim(float secondsUntilTurning)
    {
        var victim = FlatLand.Walker.New(configure: o => o.Get<HealthScript>()!.canGetSick = true);
        var infection = victim.Get<UnitInfectionScript>()!;
        infection.infectionDamage = 30;   // percent of its health, by bites
        infection.infectionTime = secondsUntilTurning;
        infection.infectionTemplate = infected;
        return victim;
    }

    /// <summary>
    /// Counts by tag and zombie check, so a biter made from the template is included.
    /// </summary>
    static int InfectedCount => Scene.FindAllByTag("Soldier").Count(MissionManagerScript.IsZombie);

    [Theory, InlineData(1, true), InlineData(-1, false)]
    public void A_unit_that_is_bitten_often_falls_and_rises_again(float time, bool rises)
    {
        using var skirmish = FlatLand.NewSkirmish();
        var victim = Victim(time);
        var biter = infected.New(new(30, 0, 0));
        biter.Add<DamageCauseScript>(bite => bite.m_DamageAmount = 10);
        // The biter is its own instigator and also the object sent as the hit, so its zombie layer
        // and type come with the bite.
        biter.Add<InstigatorScript>(i => i.m_InstigatorRef = biter);
        skirmish.Game.Step();
        victim.Send("OnTakeDamage", biter);
        victim.Send("OnTakeDamage", biter);
        skirmish.Game.Run(4);
        // Two bites make 20 percent, below the limit of 30, so the biter is still alone. The third
        // reaches the limit.
        Assert.Equal(1, InfectedCount);
        victim.Send("OnTakeDamage", biter);
        skirmish.Game.Run(4);
        Assert.Equal(rises ? 2 : 1, InfectedCount);
        Assert.Equal(!rises, victim.Active);
    }

    [Theory, InlineData(true), InlineData(false)]
    public void An_infected_survivor_is_saved_once_or_lost(bool reachesSafety)
    {
        using var skirmish = FlatLand.NewSkirmish();
        skirmish.Mission.m_LossRules = [new() { m_Condition = LossCondition.AlliesKilled, m_Threshold = 1, m_UnitType = UnitType.Any }];
        var rescue = new WinRule
        {
            m_Condition = WinCondition.AlliesRescued, m_Threshold = 4, m_UnitType = UnitType.Any,
            m_Points = [FlatLand.Point(reachesSafety ? 0 : 500, 0)], m_DeactivateUnitAtPoint = true,
        };
        skirmish.Mission.m_WinRules = [rescue];
        var victim = Victim(2);
        victim.Layer = (int)LayerType.Ally;
        // 40 is above the limit of 30, so the victim is infected without a bite.
        victim.Get<UnitInfectionScript>()!.AddDamage(40);
        for (var i = 0; i < 8; i++)
        {
            // The first check comes after one second, before the victim turns at two. In safety it
            // is taken out and counted once over all eight checks; otherwise its turning counts as
            // an ally killed and fails the mission.
            skirmish.Game.Run(1);
            skirmish.Mission.CheckWinLossPoints();
        }

        Assert.Equal(reachesSafety ? 1 : 0, Skirmish.Stat("AlliesAtPoint"));
        Assert.Equal(reachesSafety ? MissionState.InProgress : MissionState.Failed_AlliesKilled, MissionManagerScript.GetMissionState());
    }

    [Fact]
    public void An_infected_unit_that_the_player_kills_in_time_does_not_rise()
    {
        using var skirmish = FlatLand.NewSkirmish();
        var victim = Victim(1);
        victim.Get<UnitInfectionScript>()!.AddDamage(40);
        // Comes before any time has passed, while the infection still needs a second. No biter
        // exists here, so the count must be 0.
        skirmish.Kill(victim);
        skirmish.Game.Run(5);
        Assert.Equal(0, InfectedCount);
    }
}
