/*
 * Puts a stealth unit into a watched area for 1.5 or 2.5 seconds, on either side of the time it
 * takes to be found, and checks its stealth after it has left.
 */
namespace Kestrova.Tests;

public class StealthTests
{
    [Theory]
    [InlineData(1.5f, true)]
    [InlineData(2.5f, false)]
    public void A_hidden_unit_that_stays_too_long_in_a_watched_area_is_found_for_good(float seconds, bool staysHidden)
    {
        using var game = new Game();
        var area = new SceneObject("Area");
        area.Add<SphereCollider>(c => { c.Radius = 5; c.IsTrigger = true; });
        area.Add<StealthUnitArea>().CheckStealthEnemy = true;
        var ghost = Skirmish.Enemy(UnitType.SoldierStealth, new(20, 0, 0));
        var stealth = ghost.Add<Stealth>();
        stealth.Enable();
        stealth.Activate();
        // Lets one frame pass with the ghost outside, so that it enters the area afterwards.
        game.Step();
        ghost.Position = default;
        game.Run(seconds);
        ghost.Position = new(20, 0, 0);
        game.Run(1);
        Assert.Equal(staysHidden, stealth.Enabled);
        Assert.Equal(staysHidden, stealth.IsActive);
    }
}
