/*
 * Follows the noise meter up and down again. Listeners write each message into one list, shots
 * fill the meter, and the list is then compared in order, first for the rise and then for the
 * cooling.
 */
namespace Kestrova.Tests;

public class FrenzyTests
{
    [Fact]
    public void Noise_drives_the_infected_wild_until_it_has_died_away()
    {
        using var field = Skirmish.Endless();
        var heard = new List<string>();
        MessageManagerScript.OnFrenzyModeLevelChange.Add(level => heard.Add($"{level}"));
        MessageManagerScript.OnFrenzyModeToggleDangerLevel.Add(wild => heard.Add(wild ? "wild" : "calm"));
        MessageManagerScript.ShowFrenzyModeMesage.Add(() => heard.Add("warning"));
        var meter = field.Mission.Owner.Add<FrenzyModeController>(f =>
            (f.CoolDownRatePersecond, f.CoolDownProcessStartDelay) = (50, 2));
        var rocket = new SceneObject("Rocket").Add<TypeInfoScript>(type => type.m_WeaponType = WeaponType.Rocket_K4R1);
        var needed = (int)MathF.Ceiling(meter.MeterMaxValue / StaticDataFinder.GetWeapon("Rocket_K4R1")!.noisevalue);

        // Two shots more than fill the meter, to show that a full one neither repeats its messages
        // nor rises above MeterMaxValue.
        for (var shot = 0; shot < needed + 2; shot++)
            MessageManagerScript.OnWeaponFiredEvent(rocket);
        Assert.Equal(["MEDIUM", "warning", "HIGH", "wild"], heard);
        // Just short of the delay of 2 s, so nothing may have cooled yet.
        field.Game.Run(1.9f);
        Assert.Equal(meter.MeterMaxValue, meter.CurrentMeterValue);
        field.Game.Run(3);
        Assert.Equal(["MEDIUM", "LOW", "calm"], heard[4..]);
    }
}
