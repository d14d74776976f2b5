/*
 * Checks how won and lost challenges and achievements are shown during a battle, and what happens
 * to achievements earned as it ends. The tests put their own challenges into the mission before it
 * starts, cause kills or raise statistics, and then watch the named parts of the HUD while the
 * game runs. Challenge banners and achievement banners share a place, so much depends on one
 * waiting for the other.
 */
namespace Kestrova.Tests;

public class ChallengeBannerTests
{
    const string Mission = "Challenge_T1_C3";

    /// <summary>
    /// Needs at least one condition, as the first also supplies the key. Every target is 1: "&gt;="
    /// is met by the first kill, while "&lt;" is broken by it. Saved progress is not loaded, so
    /// counting starts at zero.
    /// </summary>
    static AnalystScript Challenge(params (string Statistic, string Comparison)[] conditions)
    {
        var record = new AchievementStaticData { pk = conditions[0].Statistic, type = AchievementType.Challenge };
        record.eventConditionStaticDataList.AddRange(conditions.Select(condition => new EventConditionStaticData
            { statKey = StatsKey.Parse(condition.Statistic), m_Operator = condition.Comparison, target = 1 }));
        return StaticAchievementManager.BuildAnalyst(record, loadProgress: false);
    }

    /// <summary>
    /// The tank wins the first challenge. The jeep loses the third, whose second condition allows
    /// none, and the second stays open without a boat. So a check is expected and then a cross, and
    /// nothing for the open one.
    /// </summary>
    [Fact]
    public void Challenges_are_announced_one_after_the_other_when_they_are_won_or_lost()
    {
        using var skirmish = HudSkirmish.New(Mission, prepareMission: _ => MissionChallengeManager.Self.AnalystsDictionary[Mission] =
            [
                Challenge(("TankEnemiesKilled", ">=")), Challenge(("BoatEnemiesKilled", ">=")),
                Challenge(("BoatEnemiesKilled", ">="), ("JeepEnemiesKilled", "<")),
            ]);
        var banner = CanvasHUDMain.Instance!.Owner.FindDeep("Challenge")!;
        var achievement = CanvasHUDMain.Instance!.Owner.FindDeep("Achievement")!;
        var seen = new List<string>();
        skirmish.Kill(Skirmish.Enemy(UnitType.Tank));
        skirmish.Kill(Skirmish.Enemy(UnitType.Jeep));
        skirmish.Game.Run(24, () =>
        {
            // Once the first banner has been seen, a big rise in a statistic earns an achievement,
            // which then competes with the second banner for their place.
            if (seen.Count == 1 && PersistentDataManager.achievementsToDisplay.Count == 0)
                MessageManagerScript.IncStatEvent("EnemiesKilledByRocket", 10_000, UniqueUnitType.None);

            Assert.False(achievement.ActiveInScene && banner.ActiveInScene);   // both have the same place
            // Runs at each step, so an icon is noted only when it differs from the last one.
            if (banner.ActiveInScene && banner.GetBelow<Image>()!.Icon is { } icon && icon != seen.LastOrDefault())
                seen.Add(icon);
        });
        Assert.Equal(["check", "close"], seen);
        Assert.False(banner.Active);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void Challenges_stay_in_sight_if_the_player_wants_that(int wants)
    {
        using var skirmish = HudSkirmish.New(Mission, prepareMission: _ =>
        {
            Prefs.Set("ForceOIOpen", wants);
            MissionChallengeManager.Self.AnalystsDictionary[Mission] =
                [StaticAchievementManager.BuildAnalyst(StaticDataFinder.GetAchievementFromPK("TinOpener_10")!, loadProgress: false)];
        });
        skirmish.Kill(Skirmish.Enemy(UnitType.Tank));
        skirmish.Game.Run(1);
        // One tank brings the challenge to 1 of 10. That text must be found once if the player
        // wants it open and not at all otherwise, so the setting itself is the expected count.
        Assert.Equal(wants, CanvasHUDMain.Instance!.Owner.FindDeep("Objectives")!.GetAllBelow<Text>()
            .Count(text => text.ShownText == "1 / 10"));
    }

    [Fact]
    public void Achievements_are_told_in_battle_and_those_of_its_last_moment_wait_for_the_menu()
    {
        using var skirmish = HudSkirmish.New(Mission);
        var banner = CanvasHUDMain.Instance!.Owner.FindDeep("Achievement")!;
        MessageManagerScript.IncStatEvent("EnemiesKilledByRocket", 10_000, UniqueUnitType.None);
        Assert.True(skirmish.Game.RunUntil(() => banner.ActiveInScene, 2));
        Assert.Contains(banner.GetAllBelow<Text>(), text => text.Value == "Achievement_RippleFire");
        Assert.True(skirmish.Game.RunUntil(() => !banner.ActiveInScene, 5));
        Assert.Empty(PersistentDataManager.achievementsToDisplay);

        skirmish.Mission.EndMission(MissionState.Completed, isMatchOver: true);
        // The battle's canvas may be destroyed while this waits, and a destroyed banner counts as
        // not shown.
        Assert.False(skirmish.Game.RunUntil(() => banner.NullIfDestroyed()?.ActiveInScene == true, 2));
        // The indicator is built inside the load, so it belongs to the menu scene, and banner now
        // refers to the new one. What was earned at the battle's end appears there.
        Scene.Load("menu", () => banner = AchievementIndicator.Build(new SceneObject("Menu").OverlayCanvas(), 0).Owner.FindDeep("Achievement")!);
        Assert.True(skirmish.Game.RunUntil(() => banner.ActiveInScene, 2));
        Assert.True(PersistentDataManager.IsShowNotification);
        // The scene is left while the banner is still up. The flag must be cleared all the same,
        // or it would stay set with no banner to show for it.
        Scene.Load("next", () => { });
        skirmish.Game.Step();
        Assert.False(PersistentDataManager.IsShowNotification);
    }
}
