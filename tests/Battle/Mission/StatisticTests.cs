/*
 * Checks that the names under which kills, shots and goals are counted have counters, and that
 * counts affect a mission only through the rules they belong to. The first test builds names from
 * the enums and parses them. The other two raise statistic events in a running Skirmish and then
 * look at the mission's state.
 */
namespace Kestrova.Tests;

/// <summary>Names of statistics, which rules, weapons and goals put together from parts.</summary>
public class StatisticTests
{
    [Fact]
    public void Every_statistic_that_a_rule_can_ask_for_has_a_counter()
    {
        using var skirmish = Skirmish.Endless();
        var weapons = Enum.GetValues<WeaponType>();
        // Each rule sets a side, a family or a weapon and leaves the other two at their defaults.
        // The loop below reuses these objects for each unit, so it must take the key right after
        // setting the unit.
        Rule[] rules =
        [
            .. Enum.GetValues<KilledBy>().Select(side => new Rule { m_KilledBy = side }),
            .. Enum.GetValues<WeaponStaticData.WeaponType>().Select(family => new Rule { m_WeaponCatagory = family }),
            .. weapons.Select(weapon => new Rule { m_WeaponPK = weapon }),
        ];
        List<string> names =
        [
            .. weapons.SelectMany(weapon => new[] { $"Fired{weapon}", $"Purchased{weapon}", $"FullyUpgradedWeapon{weapon}" }),
            .. Enum.GetValues<Mission>().SelectMany(id => new[] { $"MissionCompleted{id}", $"ChallengesCompleted{id}" }),
        ];
        foreach (var unit in Enum.GetValues<UnitType>())
            foreach (var rule in rules)
            {
                rule.m_UnitType = unit;
                names.Add(skirmish.Mission.GetWinConditionStatsKey(rule));
            }

        // Comparing with an empty list makes a failure print the names that have no counter.
        Assert.Equal([], names.Where(name => !StatsKey.Parse(name).IsKnown).Distinct());
        Assert.Equal(1443, StatsKey.Parse("SoldierStealthStandardCurrency").Number);   // numbers stay the same when names are added
    }

    [Fact]
    public void Shots_at_nothing_win_nothing()
    {
        using var skirmish = new Skirmish(m => m.m_WinRules =
            [new() { m_Condition = WinCondition.EnemiesKilled, m_Threshold = 2, m_WeaponPK = WeaponType.Bomb_K4B1 }]);
        // Each count of 5 exceeds the threshold of 2, so a shot mistaken for a kill would win the
        // mission.
        foreach (var shot in new[] { "FiredBomb_K4B1", "FiredBomb_K4B2", "Nonsense" })
            MessageManagerScript.IncStatEvent(shot, 5, UniqueUnitType.None);

        skirmish.Kill(Skirmish.Enemy());
        skirmish.Game.Run(3);
        Assert.Equal(0, Skirmish.Stat("Nonsense"));
        Assert.Equal(MissionState.InProgress, MissionManagerScript.GetMissionState());
    }

    [Fact]
    public void A_mission_that_wants_silence_is_lost_by_a_shot_of_any_weapon()
    {
        using var skirmish = Skirmish.Endless(m =>
            m.m_LossRules = [new() { m_Condition = LossCondition.WeaponFired, m_Threshold = 1 }]);
        // The shot is counted first, so that the check finds 1 against a threshold of 1.
        MessageManagerScript.IncStatEvent("FiredAny", 1, UniqueUnitType.None);
        MessageManagerScript.CheckWinLoseRule(LossCondition.WeaponFired);
        skirmish.Game.Run(3);
        Assert.Equal(MissionState.Failed_AlliesDefeated, MissionManagerScript.GetMissionState());   // stands for such losses, too
    }
}
