/*
 * Checks how noise from weapons fills the frenzy meter, and how noise or a hit wakes sleeping
 * infected. The first test logs the controller's messages while the meter rises and cools down
 * again. The second puts three units to sleep, lets one thing happen and looks at who is awake
 * after 11 seconds.
 */
namespace Kestrova.Tests;

public class FrenzyTests
{
    [Fact]
    public void Noise_drives_the_infected_wild_until_it_has_died_away()
    {
        using var skirmish = Skirmish.Endless();
        var events = new List<string>();
        MessageManagerScript.OnFrenzyModeLevelChange.Add(level => events.Add($"{level}"));
        MessageManagerScript.OnFrenzyModeToggleDangerLevel.Add(wild => events.Add(wild ? "wild" : "calm"));
        MessageManagerScript.ShowFrenzyModeMesage.Add(() => events.Add("warning"));
        var meter = skirmish.Mission.Owner.Add<FrenzyModeController>(f =>
            { f.CoolDownRatePersecond = 50; f.CoolDownProcessStartDelay = 2; });
        var rocket = new SceneObject("Rocket").Add<TypeInfoScript>(type => type.m_WeaponType = WeaponType.Rocket_K4R1);
        // Rounded up, so this many shots are enough to fill the meter; the two extra ones below
        // must neither overfill it nor repeat a message.
        var neededShots = (int)MathF.Ceiling(meter.MeterMaxValue / StaticDataFinder.GetWeapon("Rocket_K4R1")!.noisevalue);

        for (var shot = 0; shot < neededShots + 2; shot++)
            MessageManagerScript.OnWeaponFiredEvent(rocket);

        Assert.Equal(["MEDIUM", "warning", "HIGH", "wild"], events);
        // Just short of the two-second delay, so the meter must still be full. The next run leaves
        // about 2.9 seconds of cooling at 50 a second, enough for up to 145 points.
        skirmish.Game.Run(1.9f);
        Assert.Equal(meter.MeterMaxValue, meter.CurrentMeterValue);
        skirmish.Game.Run(3);
        Assert.Equal(["MEDIUM", "LOW", "calm"], events[4..]);
    }

    [Theory, InlineData("silence", true), InlineData("noise", false), InlineData("a hit", false)]
    public void A_herd_strolls_past_people_until_it_hears_something(string happens, bool sleeps)
    {
        using var skirmish = FlatLand.NewSkirmish();
        var meter = skirmish.Mission.Owner.Add<FrenzyModeController>();
        skirmish.Mission.m_FrenzyModeController = meter;
        // ToArray matters: without it, each pass over the herd would create new units.
        var herd = new[] { 0f, 8, 60 }.Select(x => FlatLand.Walker.New(new(x, 0, 0), configure: o =>
        {
            o.Layer = (int)LayerType.Zombie;
            o.Add<AITargetSelectionScript>();
            o.Add<Sleepwalker>();
        }).Get<Sleepwalker>()!).ToArray();
        skirmish.Game.Step();
        Array.ForEach(herd, unit => unit.FallAsleep());
        Assert.All(herd, unit => Assert.False(unit.Get<AITargetSelectionScript>()!.On));
        if (happens == "noise")
            for (var shot = 0; shot < 12; shot++)
                meter.WeaponFired(new SceneObject("Rocket").Add<TypeInfoScript>(type => type.m_WeaponType = WeaponType.Rocket_K4R1));

        // Just the first unit is hit; the second, 8 away, must wake with it.
        if (happens == "a hit")
            herd[0].Send("OnTakeDamage", skirmish.Weapon(WeaponGroup.Cannon));

        skirmish.Game.Run(11);
        Assert.Equal([sleeps, sleeps, sleeps || happens == "a hit"], herd.Select(unit => unit.IsAsleep));   // the third is too far away to notice a hit
        Assert.Equal(sleeps, !herd[0].Get<AITargetSelectionScript>()!.On);
    }
}
