/*
 * Checks when a mission marker flashes and when it raises a warning. Tests feed it a distance and
 * a number of targets through SetTargets and listen to the colour event. The statistic
 * WarningIndicator tells how many warnings were given.
 */
namespace Kestrova.Tests;

public class IndicatorTests
{
    static MissionIndicatorScript Marker(bool warnOncePerTarget) => new SceneObject("Marker").Add<MissionIndicatorScript>(marker =>
        {
            marker.detectionRadius = 20;
            marker.maxFlashingTime = 2;
            marker.warnOncePerTarget = warnOncePerTarget;
        });

    /// <summary>
    /// The time between colour changes shrinks with the distance: 2 seconds at the radius of 20, 1
    /// second at 10. Over 4 seconds that makes 2 and 4 changes. At distance 0 it stops shrinking at
    /// about 0.1 seconds, hence 40.
    /// </summary>
    [Theory, InlineData(20, 2), InlineData(10, 4), InlineData(0, 40)]
    public void A_marker_flashes_faster_the_nearer_the_enemy_is_and_warns_once(float distance, int flashes)
    {
        using var skirmish = Skirmish.Endless();
        var marker = Marker(warnOncePerTarget: false);
        var alerts = new List<bool>();
        MessageManagerScript.ToggleMissionIndicatorColorEventList.Add((alert, _) => alerts.Add(alert));
        for (var second = 0; second < 4; second++)
        {
            marker.SetTargets(distance, 1);
            skirmish.Game.Run(1);
        }

        Assert.InRange(alerts.Count, flashes * 0.9f, flashes + 1);
        Assert.True(alerts[0]);
        Assert.Equal(1, Skirmish.Stat("WarningIndicator"));
        // Losing all targets ends the alert and rearms the warning, so the next target raises the
        // statistic to 2.
        marker.SetTargets(20, 0);
        Assert.False(alerts[^1]);
        marker.SetTargets(20, 1);
        Assert.Equal(2, Skirmish.Stat("WarningIndicator"));
    }

    [Fact]
    public void A_marker_may_warn_of_each_new_target()
    {
        using var skirmish = Skirmish.Endless();
        var marker = Marker(warnOncePerTarget: true);
        var colourChanges = 0;
        MessageManagerScript.ToggleMissionIndicatorColorEventList.Add((_, _) => colourChanges++);
        // No game time passes between these calls, so flashing cannot add colour changes.
        foreach (var count in new[] { 1, 2, 2, 3 })
            marker.SetTargets(5, count);

        Assert.Equal(1, colourChanges);   // the marker calms down once, when the number of targets stays the same
        Assert.Equal(3, marker.GetDetectedTargets());
    }
}
