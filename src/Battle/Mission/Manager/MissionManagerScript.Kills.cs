/*
 * Turns the arrival, departure and death of units into the statistics that win and loss rules
 * measure. ListenToUnits ties the handlers to messages; the one for deaths first sorts out the
 * drone, deaths without a foreign killer and the van, then counts a kill by side, kind and weapon.
 * A unit counts once for each kind its type maps to, under a key made of kind and suffix, so the
 * suffixes must match those that the rules read. Counts change before CheckWinLoss runs, and the
 * last killer and victims are noted on the way.
 */
namespace Kestrova;

/// <summary>Counts units that come and die, and notes who killed them.</summary>
public sealed partial class MissionManagerScript
{
    /// <summary>
    /// The killer can be a projectile instead of a unit, so shots count for the side whose layer
    /// they are on.
    /// </summary>
    static readonly uint allyLayers = Layers.Mask("TeamAlly", "TeamAllyProj");
    static readonly uint humanEnemyLayers = Layers.Mask("TeamEnemy", "TeamEnemyProj");
    static readonly uint infectedLayers = Layers.Mask("TeamZombie");

    /// <summary>The enemy who last killed an ally, or who first reached a point of a loss rule. The camera's last look may show them.</summary>
    SceneObject? lastEnemyKiller;

    SceneObject? lastAlliesKilled;
    SceneObject? lastEnemyKilled;

    // These places are kept, since their units may be gone when the camera looks there.
    Vector3 lastEnemyKillerLocation;
    Vector3 lastAlliesKilledLocation;
    Vector3 lastEnemyKilledLocation;

    /// <summary>True once an enemy has reached a point of a loss rule; kills don't set it.</summary>
    bool lastEnemyKillerFound;

    void ListenToUnits()
    {
        Listen(MessageManagerScript.GameObjectActivatedEventList, OnUnitActivated);
        Listen(MessageManagerScript.GameObjectDeactivatedEventList, OnUnitDeactivated);
        Listen(MessageManagerScript.GameObjectDiedEventList, OnUnitDied);
    }

    /// <summary>The names of the kinds in whose statistics a unit counts.</summary>
    IEnumerable<string> KindsOf(SceneObject unit) =>
        (m_UnitTypeMappingSO.GetUnitList(TypeInfoScript.UnitTypeOf(unit)) ?? []).Select(NameOf);

    void OnUnitActivated(SceneObject unit)
    {
        var isAlly = IsAlly(unit);
        if (!isAlly && !IsEnemy(unit))
            return;

        var side = isAlly ? "Allies" : "Enemies";
        foreach (var kind in KindsOf(unit))
        {
            AddToStatistic($"{kind}{side}Spawned");
            AddToStatistic($"{kind}{side}Remaining");
        }
    }

    /// <summary>Counts enemies who leave alive. The dead are counted already.</summary>
    void OnUnitDeactivated(SceneObject unit)
    {
        if (IsInProgress && IsLiving(unit))
            CountGoneEnemy(unit);
    }

    /// <summary>Counts an enemy whom nobody killed as gone. The check waits a second, in case somebody rises from the dead there.</summary>
    void CountGoneEnemy(SceneObject unit)
    {
        // An ally who leaves alive stays in AlliesRemaining.
        if (!IsEnemy(unit))
            return;

        DecreaseRemaining(unit, "EnemiesRemaining");
        After(1, CheckWinLoss);
    }

    /// <summary>
    /// Takes the unit off the same kinds that OnUnitActivated added it to, so both must get the
    /// same list for its type.
    /// </summary>
    void DecreaseRemaining(SceneObject unit, string remaining)
    {
        foreach (var kind in KindsOf(unit))
            SetStatistic(kind + remaining, Stat(kind + remaining) - 1);
    }

    void OnUnitDied(SceneObject unit, SceneObject? killer)
    {
        if (!IsInProgress)
            return;

        if (IsAlly(unit))
            WarnPlayerOfDefenderLosses();

        // Comes before the test of the killer, so the drone's loss ends the mission even when
        // nobody is to blame.
        if (IsRudid(unit))
        {
            EndMission(MissionState.Failed_RudidKilled);
            return;
        }

        // Nobody earns a kill here: an enemy only leaves the remaining count, and an ally counts
        // as fallen only while turning.
        if (killer is null || killer == unit)
        {
            if (!IsAlly(unit))
                CountGoneEnemy(unit);
            else if (unit.Get<UnitInfectionScript>()?.State == eInfectedState.TRANSITION)
            {
                CountFallenAlly(unit);   // the ally rises on the other side
                CheckWinLoss();
            }

            return;
        }

        // With such a loss rule the van is counted below like other units, and the rule decides.
        if (UniqueTypeOf(unit) == UniqueUnitType.PlayerVan && !isLoseRuneContainsUnitType(UnitType.PlayerVan))   // no loss rule counts vans
        {
            EndMission(MissionState.Failed_VanDestroyed);
            return;
        }

        var byPlayer = ShotByPlayer(killer);
        if (IsBuilding(unit))
            AddToStatistic(byPlayer ? "BuildingKilledByPlayer" : "BuildingKilledByEnemy");
        else
        {
            // Needs the killer's own layer, so it takes the killer as reported, not whoever fired
            // the shot.
            CountForSide(unit, killer);
            if (IsAlly(unit))
                CountAlly(unit, killer, byPlayer);
            else if (IsEnemy(unit))
                CountEnemy(unit, killer, byPlayer);
            else
                return;
        }

        CheckWinLoss();
    }

    void CountForSide(SceneObject unit, SceneObject killer)
    {
        if (GetSideStatistic(unit, Layers.Mask(killer.Layer)) is { } statistic)
            foreach (var kind in KindsOf(unit))
                AddToStatistic(kind + statistic);
    }

    /// <summary>
    /// Picks the suffix that GetWinConditionStatsKey reads for a rule's m_KilledBy. Despite the
    /// names, fallen allies count here, too: an ally killed by the infected adds to
    /// EnemiesKillByZombies. Null means that no side is credited.
    /// </summary>
    static string? GetSideStatistic(SceneObject unit, uint killerMask)
    {
        if (IsEnemy(unit) && (killerMask & allyLayers) != 0)
            return "EnemiesKilledByAllies";

        if ((IsOn(unit, LayerType.Enemy) || IsAlly(unit)) && (killerMask & infectedLayers) != 0)
            return "EnemiesKillByZombies";

        if ((IsZombie(unit) || IsAlly(unit)) && (killerMask & humanEnemyLayers) != 0)
            return "EnemiesKillByRaiders";

        return null;
    }

    void CountAlly(SceneObject unit, SceneObject killer, bool byPlayer)
    {
        // Looks behind a projectile for whoever fired it, so that the camera gets the shooter. The
        // player is never noted as the enemy killer.
        var responsible = killer.Get<InstigatorScript>()?.GetInstigator() ?? killer;
        if (!Player.Is(responsible))
        {
            lastEnemyKiller = responsible;
            lastEnemyKillerLocation = responsible.Position;
        }

        CountFallenAlly(unit);
        if (!byPlayer)
            return;

        // Has no kind in its name, so a unit of two kinds adds one, not two.
        // UpdateLiveEventMissionScore looks for exactly this name.
        AddToStatistic("AlliesKilledByPlayer", unit: UniqueTypeOf(unit));
        ResetScoreCombo();
        ShowScore(unit, KindsOf(unit).Select(kind => kind + "AlliesKilled"));
    }

    void CountFallenAlly(SceneObject unit)
    {
        var type = UniqueTypeOf(unit);
        foreach (var kind in KindsOf(unit))
            AddToStatistic(kind + "AlliesKilled", unit: type);

        lastAlliesKilled = unit;
        lastAlliesKilledLocation = unit.Position;
        DecreaseRemaining(unit, "AlliesRemaining");
    }

    void CountEnemy(SceneObject unit, SceneObject killer, bool byPlayer)
    {
        if (byPlayer)
            IncScoreCombo();

        var type = UniqueTypeOf(unit);
        var killReward = unit.Get<CurrencyOnDeathScript>();
        // Both names stay empty unless the player killed, and an empty name gets no statistic
        // below. Rules may ask for either the class or the weapon, so each has its own key.
        var (group, weapon) = byPlayer ? (WeaponGroupName(killer), WeaponName(killer)) : ("", "");
        foreach (var kind in KindsOf(unit))
        {
            AddToStatistic(kind + "EnemiesKilled", unit: type);
            if (!byPlayer)
                continue;

            AddToStatistic(kind + "EnemiesKilledByPlayer", unit: type);
            if (group != "")
                AddToStatistic($"{kind}EnemiesKilledBy{group}");

            if (weapon != "")
                AddToStatistic($"{kind}EnemiesKilledBy{weapon}");

            // The full amount goes to each kind: a reward of 5 for a unit of two kinds adds 5 to
            // both statistics.
            if (killReward?.m_CurrencyType == CurrencyType.Standard)
                AddToStatistic(kind + "StandardCurrency", killReward.m_CurrencyAmount);
        }

        if (byPlayer)
            ShowScore(unit, KindsOf(unit).Select(kind => kind + "EnemiesKilledByPlayer"));

        if (isWinRulePresent(WinCondition.EnemyKilledAtPoint))
            checkEnemyKilledAtPointRule(unit, TypeInfoScript.UnitTypeOf(unit), byPlayer, weapon, group);

        lastEnemyKilled = unit;
        lastEnemyKilledLocation = unit.Position;
        DecreaseRemaining(unit, "EnemiesRemaining");
    }
}
