namespace Kestrova;

/// Who came, who fell, and whose doing it was.
public sealed partial class MissionManagerScript
{
    static readonly uint
        AlliesAndTheirShots = Layers.Mask("TeamAlly", "TeamAllyProj"),
        SoldiersAndTheirShots = Layers.Mask("TeamEnemy", "TeamEnemyProj"),
        Infected = Layers.Mask("TeamZombie");

    /// For the last look of the camera. The places stay when the units are gone. The first enemy that reaches a point
    /// of a loss rule counts as a killer, too.
    SceneObject? lastEnemyKiller, lastAlliesKilled, lastEnemyKilled;
    Vector3 lastEnemyKillerLocation, lastAlliesKilledLocation, lastEnemyKilledLocation;

    bool lastEnemyKillerFound, showDefenderFallingAlert, showOnYourOwnAlert;

    void ListenToUnits()
    {
        Listen(MessageManagerScript.GameObjectActivatedEventList, OnUnitActivated);
        Listen(MessageManagerScript.GameObjectDeactivatedEventList, OnUnitDeactivated);
        Listen(MessageManagerScript.GameObjectDiedEventList, OnUnitDied);
    }

    /// The names of the kinds in whose statistics a unit counts.
    IEnumerable<string> KindsOf(SceneObject unit) =>
        (m_UnitTypeMappingSO.GetUnitList(TypeInfoScript.UnitTypeOf(unit)) ?? []).Select(NameOf);

    void OnUnitActivated(SceneObject unit)
    {
        if ((IsAlly(unit) ? "Allies" : IsEnemy(unit) ? "Enemies" : null) is not { } side)
            return;
        foreach (var kind in KindsOf(unit))
        {
            Count($"{kind}{side}Spawned");
            Count($"{kind}{side}Remaining");
        }
    }

    /// The dead are counted already.
    void OnUnitDeactivated(SceneObject unit)
    {
        if (IsInProgress && unit.Get<HealthScript>() is not { m_Dead: true })
            LoseEnemy(unit);
    }

    /// An enemy that nobody killed is gone all the same. What was to rise from him gets the time for it.
    void LoseEnemy(SceneObject unit)
    {
        if (!IsEnemy(unit))
            return;
        Lower(unit, "EnemiesRemaining");
        After(1, nameof(CheckWinLoss));
    }

    void Lower(SceneObject unit, string remaining)
    {
        foreach (var kind in KindsOf(unit))
            Note(kind + remaining, Stat(kind + remaining) - 1);
    }

    void OnUnitDied(SceneObject unit, SceneObject? killer)
    {
        var isOwnDoing = killer is null || killer == unit;
        if (isOwnDoing && IsAlly(unit))
            AlertDefenders();
        if (!IsInProgress)
            return;
        if (IsRudid(unit))
        {
            EndMission(MissionState.Failed_RudidKilled, false);
            return;
        }
        if (isOwnDoing)
        {
            LoseEnemy(unit);
            return;
        }
        if (unit.Get<TypeInfoScript>()?.m_UniqueUnitType == UniqueUnitType.PlayerVan && !isLoseRuneContainsUnitType(UnitType.PlayerVan))
        {
            EndMission(MissionState.Failed_VanDestroyed, false);
            return;
        }

        var byPlayer = ShotByPlayer(killer);
        if (IsBuilding(unit))
            Count(byPlayer ? "BuildingKilledByPlayer" : "BuildingKilledByEnemy");
        else
        {
            CountForSide(unit, killer!);
            if (IsAlly(unit))
                CountAlly(unit, killer!, byPlayer);
            else if (IsEnemy(unit))
                CountEnemy(unit, killer!, byPlayer);
            else
                return;
        }
        CheckWinLoss();
    }

    void CountForSide(SceneObject unit, SceneObject killer)
    {
        var by = Layers.Mask(killer.Layer);
        var side = IsEnemy(unit) && (by & AlliesAndTheirShots) != 0 ? "EnemiesKilledByAllies"
            : (IsOn(unit, LayerType.Enemy) || IsAlly(unit)) && (by & Infected) != 0 ? "EnemiesKillByZombies"
            : (IsZombie(unit) || IsAlly(unit)) && (by & SoldiersAndTheirShots) != 0 ? "EnemiesKillByRaiders"
            : null;
        if (side != null)
            foreach (var kind in KindsOf(unit))
                Count(kind + side);
    }

    void CountAlly(SceneObject unit, SceneObject killer, bool byPlayer)
    {
        var responsible = killer.Get<InstigatorScript>()?.GetInstigator() ?? killer;
        if (!responsible.Name.Contains("PlayerRudid_Prefab"))
            (lastEnemyKiller, lastEnemyKillerLocation) = (responsible, responsible.Position);
        var type = UniqueTypeOf(unit);
        foreach (var kind in KindsOf(unit))
            Count(kind + "AlliesKilled", unit: type);
        if (byPlayer)
        {
            Count("AlliesKilledByPlayer", unit: type);
            ResetScoreCombo();
            ShowScore(unit, KindsOf(unit).Select(kind => kind + "AlliesKilled"));
        }
        (lastAlliesKilled, lastAlliesKilledLocation) = (unit, unit.Position);
        Lower(unit, "AlliesRemaining");
    }

    void CountEnemy(SceneObject unit, SceneObject killer, bool byPlayer)
    {
        if (byPlayer)
            IncScoreCombo();
        var type = UniqueTypeOf(unit);
        var cash = unit.Get<CurrencyOnDeathScript>() is { m_CurrencyType: CurrencyType.Standard } purse ? purse.m_CurrencyAmount : 0;
        var (group, weapon) = byPlayer ? (WeaponGroupName(killer), WeaponName(killer)) : ("", "");
        foreach (var kind in KindsOf(unit))
        {
            Count(kind + "EnemiesKilled", unit: type);
            if (!byPlayer)
                continue;
            Count(kind + "EnemiesKilledByPlayer", unit: type);
            if (group != "")
                Count($"{kind}EnemiesKilledBy{group}");
            if (weapon != "")
                Count($"{kind}EnemiesKilledBy{weapon}");
            if (cash != 0)
                Count(kind + "StandardCurrency", cash);
        }
        if (byPlayer)
            ShowScore(unit, KindsOf(unit).Select(kind => kind + "EnemiesKilledByPlayer"));
        if (isWinRulePresent(WinCondition.EnemyKilledAtPoint))
            checkEnemyKilledAtPointRule(unit, TypeInfoScript.UnitTypeOf(unit), byPlayer, weapon, group);
        (lastEnemyKilled, lastEnemyKilledLocation) = (unit, unit.Position);
        Lower(unit, "EnemiesRemaining");
    }

    static UniqueUnitType UniqueTypeOf(SceneObject unit) => unit.Get<TypeInfoScript>()?.m_UniqueUnitType ?? UniqueUnitType.None;

    /// Also by the poison that his shots leave behind.
    public static bool ShotByPlayer(SceneObject? killer) => killer?.Get<InstigatorScript>() is { } instigator
        ? instigator.GetInstigator()?.Tag == "Zuvez"
        : killer?.Get<RadiationZone>() != null;

    static TypeInfoScript? WeaponOf(SceneObject killer) =>
        killer.Get<InstigatorScript>() is { } instigator ? (instigator.GetWeapon() ?? killer).Get<TypeInfoScript>() : null;

    public static string WeaponGroupName(SceneObject killer) =>
        TypeInfoScript.m_WeaponGroupNameDict.GetValueOrDefault(WeaponOf(killer)?.m_WeaponGroup ?? WeaponGroup.None, "");

    public static string WeaponName(SceneObject killer) => WeaponOf(killer) is { } weapon ? $"{weapon.m_WeaponType}" : "";

    /// Counts once for each point of a rule that the enemy fell at.
    public void checkEnemyKilledAtPointRule(SceneObject enemy, UnitType unitType, bool shotByPlayer, string weaponName,
        string weaponGroupName)
    {
        foreach (var rule in m_WinRules)
            if (rule.m_Condition == WinCondition.EnemyKilledAtPoint
                && m_UnitTypeMappingSO.GetUnitList(unitType)?.Contains(rule.m_UnitType) == true
                && (rule.m_KilledBy != KilledBy.Player || shotByPlayer && IsRightWeapon(rule)))
                foreach (var point in rule.m_Points)
                    if (point.Live()?.Get<EnemyAlertUIScript>() is { } area
                        && Vector3.Distance(enemy.Position, point!.Position) < area.detectionRadius)
                        Count("EnemiesKilledAtPoint");

        bool IsRightWeapon(Rule rule) => rule.m_WeaponCatagory != 0 ? $"{rule.m_WeaponCatagory}" == weaponGroupName
            : rule.m_WeaponPK == 0 || $"{rule.m_WeaponPK}" == weaponName;
    }

    /// Tells a player who looks elsewhere that those whom he defends are falling.
    void AlertDefenders()
    {
        if (Currentmissiondata?.type != missionType.Defense)
            return;
        var soldiers = FindUnitsWithTagInLayer("Soldier", LayerType.Ally)
            .FindAll(soldier => soldier.Get<HealthScript>() is not { m_Dead: true });
        if (soldiers.Exists(soldier => soldier.Get<UIUnitScript>() is { m_OnScreen: true }))
            return;
        if (soldiers.Count < 2)
            Alert(ref showOnYourOwnAlert, "Label_FightOnOwn");
        else if (soldiers.Count <= 3)
            Alert(ref showDefenderFallingAlert, "Label_Defender_falling_alert");

        static void Alert(ref bool wasShown, string text)
        {
            if (!wasShown)
                MessageManagerScript.ShowMissonAlerrtEvent(text);
            wasShown = true;
        }
    }
}
