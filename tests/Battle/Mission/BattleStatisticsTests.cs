/*
 * Plays twelve seconds of a flight with enemies that come and go, and checks what the battle
 * statistics make of them.
 */
namespace Kestrova.Tests;

public class BattleStatisticsTests
{
    [Fact]
    public void It_measures_enemies_in_sight_sudden_appearances_and_quiet_times()
    {
        using var flight = new Flight([WeaponType.Cannon_K4C1]);
        new SceneObject("Anchor").Tag = "RudidAnchor";   // the mission finds the middle of its area by this tag
        var statistics = new BattleStatistics();
        var camera = flight.Drone.Owner.GetBelow<Camera>()!;
        // Hands Update to the run as its callback, so the statistics follow the game while time
        // passes.
        void Watch(float seconds) => flight.Game.Run(seconds, () => statistics.Update(camera));

        Skirmish.Ally(position: new(3, 0, 0));
        // Too far away to be seen, yet it counts among the enemies by third below.
        Skirmish.Enemy(position: new(0, 0, 5000));
        Watch(4);
        var car = Skirmish.Enemy(UnitType.Jeep);
        Watch(1);
        var driver = Skirmish.Enemy(position: new(2, 0, 0));
        Watch(3);
        flight.Field.Kill(car);
        flight.Field.Kill(driver);
        Watch(4);

        Assert.Equal(1, statistics.EnemiesFromNowhere);
        Assert.Equal(3, statistics.MaxUnitsInSight);   // the ally counts, too
        // Each third lasts 4 seconds. In the middle one there are 2 enemies for 1 second and 3 for
        // 3 seconds, 2.75 on average, which rounds to 3.
        Assert.Equal([1, 3, 1], statistics.EnemiesByThird.Select(enemies => Math.Round(enemies)));
        // No enemy is in sight for the first and last 4 of 12 seconds.
        Assert.Equal(0.67, statistics.TimeShareWithoutEnemies, 0.05);
        Assert.Equal(4, statistics.MaxSecondsWithoutEnemies, 0.5);
    }
}
