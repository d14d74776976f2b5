/*
 * Builds the ordered list of statistic names that StatsKey copies into an array when its static
 * fields are set up; a name's place in the list becomes its number. All parses the two text tables
 * with ParseGroups and SplitWords, appends the names that Combine makes from the enums, and drops
 * repeats regardless of case. Default has to stay the first word, because StatsKey gives 0 to
 * unknown names and takes only higher numbers as known. A new name put inside a table raises the
 * numbers of the names behind it. Nothing is cached here, so each read of All parses and joins
 * anew.
 */
namespace Kestrova;

/// <summary>The names of all statistics. New weapons, drones, boosters, missions and units need no entry: <see cref="All"/> adds them.</summary>
static class StatNames
{
    /// <summary>"Fired: RPG Any;" stands for FiredRPG and FiredAny. A group without ":" lists whole names.</summary>
    const string GeneralStats = """
        Default MissionCompleted MissionDuration MissionScore MissionScoreBase MissionScoreComboKills
            MissionScoreCombo MissionCompleteWithoutlosingSurvivors MissionCompleteWithoutOverheat
            CompleteAllImminentThreatsInOneChapter FaceBookLogin;
        MissionCompleted: Story_T1_M1 Story_T1_M2 Story_T1_M3 Story_T1_M4 Story_T1_M5 Story_T1_M6 Story_T2_M1
            Story_T2_M2 Story_T2_M3 Story_T2_M4 Story_T2_M5 Story_T2_M6 Story_T2_M7 Story_T2_M8 Story_T3_M1 Story_T3_M2
            Story_T3_M3 Story_T3_M4 Story_T3_M5 Story_T3_M6 Story_T3_M7 Story_T3_M8 Story_T4_M1 Story_T4_M2 Story_T4_M3
            Small_Town_11 Small_Town_14 Small_Town_15 Small_Town_16 Small_Town_24 BattleDefense BattleStrike Small_Town_21
            Small_Town_22 Small_Town_23 Small_Town_25 MilitaryBase_T4_M1 MilitaryBase_T4_M3 Small_Town_10 CanyonEscort
            Small_Town_07 CanyonSurvival Small_Town_19 Small_Town_20 Small_Town_06 Small_Town_12 Small_Town_13
            Small_Town_04 RoadEscort RoadSurvival Tutorial TutorialAdvanced Small_Town_17 Small_Town_09 Small_Town_08
            NKSurvival Small_Town_01 Small_Town_03 NKDefense Small_Town_02 Small_Town_26 DLCStrike2 DLCStrike3 DLCStrike4
            DLCStrike5 DLCStrike6 DLCStrike7 DLCStrike8 DLCStrike9 DLCDefense1 DLCDefense2 DLCDefense3 DLCDefense4
            DLCDefense5 DLCDefense6 DLCDefense7 DLCDefense8 DLCDefense9 Small_Town_05 RatTrap Small_Town_18 DuckHunt2
            SteelWall DisputedTerritoryStrike DisputedTerritoryStrike2 DisputedTerritoryStrike3 DisputedTerritoryEscort
            DisputedTerritoryDefense;
        VIPBuildingKilledByPlayerIn60;
        ChallengesCompleted: newMission1 newMission2 newMission3 newMission4 newMission5;
        MissionCompleted: newMission1 newMission2 newMission3 newMission4 newMission5 Small_Town_27;
        UsedGift: XPBooster CashBooster ReactiveArmor ReserveFlares DamageIncreaser FasterReload AirStrike SOLCannon;
        UsedAirStrike;
        ChallengesCompleted: Tutorial TutorialAdvanced Small_Town_01 Small_Town_02 Small_Town_03 Small_Town_04
            Small_Town_05 Small_Town_06 Small_Town_07 Small_Town_08 Small_Town_09 Small_Town_10 Small_Town_11 RatTrap
            Small_Town_12 Small_Town_13 Small_Town_14 Small_Town_15 BattleStrike RoadEscort Small_Town_16 Small_Town_17
            DuckHunt2 CanyonSurvival Small_Town_19 Small_Town_20 Small_Town_21 Small_Town_22 Small_Town_23 Small_Town_25
            MilitaryBase_T4_M1 MilitaryBase_T4_M3 RoadSurvival BattleDefense Small_Town_24 Small_Town_18 Small_Town_26
            DLCStrike2 DLCStrike3 DLCStrike4 DLCStrike5 SteelWall DLCDefense1 DLCDefense2 DLCDefense3 DLCDefense4
            DLCDefense5 DisputedTerritoryStrike DisputedTerritoryStrike2 DisputedTerritoryStrike3 DisputedTerritoryEscort
            DisputedTerritorySurvival CanyonEscort NKSurvival NKDefense PVP_Templet1;
        ChallengeDuration ChallengeTimer FullyUpgradedWeapon FullyUpgradedAllWeapons FullyUpgradedCannon
            UpgradedCannonFromMissionSelect UpgradedWeaponFromMissionSelect UpgradedCannonFromHangar
            UpgradedWeaponFromHangar FullyUpgradedRudid FullyUpgradedAllDrones;
        Purchased: DZ1 DZ2 DZ3;
        FullyUpgradedRudid: DZ1 DZ2 DZ3;
        FullyUpgradedWeapon: Bomb_AirStrike Bomb_SOLCannon Cannon_Zombifier Cannon_Plague Cannon_Sound Chaingun_Sniper
            Cannon_K4C1 Cannon_K4C1_P Cannon_K4C2 Missile_K4M1 Cannon_K4C3 Rocket_K4R1 Missile_K4M2 Cannon_K4C4
            Missile_K4M3 Rocket_K4R2 Cannon_K4C5;
        Purchased: Cannon_Plague Cannon_Sound Cannon_Zombifier Bomb_AirStrike Bomb_SOLCannon Chaingun_Sniper
            Cannon_K4C1 Cannon_K4C1_P Cannon_K4C2 Cannon_K4C3 Cannon_K4C4 Cannon_K4C5 Missile_K4M1 Missile_K4M2
            Missile_K4M3 Rocket_K4R2 Rocket_K4R1;
        ChallengesCompleted DamageTaken OverheatedCount WarningIndicator AlertAllies EnemiesKilledAtPoint;
        Fired: RPG Any AnyDamage Machinegun Cannon Rocket Missile Bomb Countermeasure;
        WeaponChanged;
        Fired: Cannon_Plague Cannon_Sound Cannon_Zombifier Bomb_AirStrike Bomb_SOLCannon Countermeasures
            Chaingun_Sniper Cannon_K4C1 Cannon_K4C1_P Cannon_K4C2 Missile_K4M1 Cannon_K4C3 Rocket_K4R1 Missile_K4M2
            Cannon_K4C4 Missile_K4M3 Rocket_K4R2 Cannon_K4C5;
        DamageWith: Any Cannon Rocket Missile Bomb Countermeasure;
        HitsWith: Any Cannon Rocket Missile Bomb Countermeasure;
        HitRateWith: Any Cannon Rocket Missile Bomb Countermeasure;
        AlliesAtPoint EnemiesAtPoint AlliesSpawned AlliesHitCount AlliesKilled AllSurvivalsSaved AlliesRemaining
            BuildingKilledByPlayer VIPKilledByPlayer AlliesKilledByPlayer AlliesKilledByEnemy BuildingKilledByEnemy
            EnemiesSpawned EnemiesKilled EnemiesRemaining EnemiesKilledByPlayer EnemiesKilledByAllies EnemiesKillByZombies
            EnemiesKillByRaiders;
        EnemiesKilledBy: Cannon Rocket Missile Bomb Cannon_Plague Cannon_Sound Cannon_Zombifier Bomb_AirStrike
            Bomb_SOLCannon Countermeasures Chaingun_Sniper Cannon_K4C1 Cannon_K4C1_P Cannon_K4C2 Cannon_K4C3 Cannon_K4C4
            Cannon_K4C5 Missile_K4M1 Missile_K4M2 Missile_K4M3 Rocket_K4R1 Rocket_K4R2;
        FindVIPs FinishHVTIn20Sec Enemies5KilledByRocket Enemies5KilledByMissile VIPEnemiesEscaped;
        VIPBuilding: Spawned Killed Remaining KilledByPlayer KilledByAllies KilledByCannon KilledByRocket
            KilledByMissile KilledByBomb;
        StandardCurrency MissionScoreEventMultiplier ResourcesGathered EnemiesKilledByVan;
        """;

    /// <summary>
    /// "AlliesSpawned AlliesKilled: Tank Jeep;" stands for TankAlliesSpawned, TankAlliesKilled, JeepAlliesSpawned and JeepAlliesKilled.
    /// </summary>
    const string UnitStats = """
        AlliesSpawned AlliesRemaining: AllVehicle AllSoldier AllStatic AllAA AllAircraft AllRadar Tank APC SAM SSM
            Jeep LabRat Truck Radar Heli SoldierMG Technician SoldierRPG Soldier_Marine Satellite_Radar_Jammer Bunker
            AASite PlayerVan Camper OilTanker PickUpTruck;
        AlliesKilled: Any AllVehicle AllSoldier AllStatic AllAA AllAircraft AllRadar Tank APC SAM SSM Jeep LabRat
            Truck Radar Heli SoldierMG Technician SoldierRPG Soldier_Marine Satellite_Radar_Jammer Bunker AASite PlayerVan
            Camper OilTanker PickUpTruck;
        EnemiesKilled: PlayerVan Camper OilTanker PickUpTruck AllVehicle AllSoldier AllStatic AllAA AllAircraft
            AllRadar VIP2 VIP VIPBuilding Tank APC SAM SSM Jeep Truck Radar Heli SoldierMG AnyRaiderVehicle
            AnyRaiderInfantry AnyRaider Raider RaiderScout RaiderHunter SoldierRPG AnyZombie Zombie_Normal Zombie_Viper
            Zombie_Sprinter Zombie_Limper Zombie_Boomshiner Zombie_Seeker Zombie_Wrecker Satellite_Radar_Jammer
            Soldier_Marine Bunker AASite Dynamite SoldierStealth;
        EnemiesKillByZombies: PlayerVan Camper OilTanker PickUpTruck AllVehicle AllSoldier AllStatic AllAA AllAircraft
            AllRadar VIP VIPBuilding Tank APC SAM SSM Jeep Truck Radar Heli SoldierMG AnyRaiderVehicle AnyRaiderInfantry
            AnyRaider Raider RaiderScout RaiderHunter SoldierRPG Satellite_Radar_Jammer Soldier_Marine Bunker AASite
            Dynamite SoldierStealth LabRat;
        EnemiesKillByRaiders: PlayerVan Camper OilTanker PickUpTruck AllVehicle AllSoldier AllStatic AllAA AllAircraft
            VIP VIPBuilding Tank APC SAM SSM Jeep Truck Radar Heli SoldierMG AnyZombie Zombie_Normal Zombie_Viper
            Zombie_Sprinter Zombie_Limper Zombie_Boomshiner Zombie_Seeker Zombie_Wrecker Satellite_Radar_Jammer
            Soldier_Marine Bunker AASite LabRat;
        EnemiesKilledByCannon_Plague EnemiesKilledByCannon_Sound EnemiesKilledByCannon_Zombifier
            EnemiesKilledByBomb_AirStrike EnemiesKilledByBomb_SOLCannon EnemiesKilledByChaingun_Sniper
            EnemiesKilledByCannon_K4C1 EnemiesKilledByCannon_K4C1_P EnemiesKilledByCannon_K4C2 EnemiesKilledByCannon_K4C3
            EnemiesKilledByCannon_K4C4 EnemiesKilledByCannon_K4C5 EnemiesKilledByMissile_K4M1 EnemiesKilledByMissile_K4M2
            EnemiesKilledByMissile_K4M3 EnemiesKilledByRocket_K4R1 EnemiesKilledByRocket_K4R2: AllVehicle AllSoldier
            AllStatic AllAA AllRadar AnyZombie AnyRaiderInfantry AnyRaiderVehicle AnyRaider Tank APC SAM SSM Jeep VIP
            Truck Radar Heli SoldierMG SoldierRPG SoldierStealth AASite Satellite_Radar_Jammer Soldier_Marine
            Zombie_Normal Zombie_Sprinter Zombie_Limper Zombie_Viper Zombie_Boomshiner Zombie_Seeker Zombie_Wrecker Raider
            RaiderScout RaiderHunter;
        EnemiesSpawned EnemiesRemaining EnemiesKilledByPlayer EnemiesKilledByCannon EnemiesKilledByRocket
            EnemiesKilledByMissile EnemiesKilledByBomb: AllVehicle AllSoldier AllStatic AllAA AllAircraft AllRadar VIP
            VIPBuilding Tank APC SAM SSM Jeep Truck Radar Heli SoldierMG AnyRaiderVehicle AnyRaiderInfantry AnyRaider
            Raider RaiderScout RaiderHunter SoldierRPG AnyZombie Zombie_Normal Zombie_Viper Zombie_Sprinter Zombie_Limper
            Zombie_Boomshiner Zombie_Seeker Zombie_Wrecker Satellite_Radar_Jammer Soldier_Marine Bunker AASite Dynamite
            SoldierStealth;
        EnemiesKilledByAllies: AllVehicle AllSoldier AllStatic AllAA AllAircraft AllRadar VIP VIPBuilding Tank APC SAM
            SSM Jeep Truck Radar Heli SoldierMG AnyRaiderVehicle AnyRaiderInfantry AnyRaider Raider RaiderScout
            RaiderHunter SoldierRPG AnyZombie Zombie_Normal Zombie_Viper Zombie_Sprinter Zombie_Limper Zombie_Boomshiner
            Zombie_Seeker Zombie_Wrecker Satellite_Radar_Jammer Soldier_Marine Bunker AASite;
        StandardCurrency: VIPBuilding AllVehicle AllSoldier AllStatic AllAA AllAircraft AllRadar AnyZombie
            AnyRaiderInfantry AnyRaiderVehicle AnyRaider Tank VIP APC SAM SSM Jeep Truck Radar Heli SoldierMG Raider
            RaiderScout SoldierRPG Soldier_Marine Satellite_Radar_Jammer Bunker AASite Zombie_Normal Zombie_Sprinter
            Zombie_Limper Zombie_Boomshiner Zombie_Viper Zombie_Seeker Dynamite SoldierStealth;
        """;

    /// <summary>Weapons, missions and units that came later stand behind the listed names, which keep their numbers.</summary>
    public static IEnumerable<string> All => ((IEnumerable<string>)
    [
        .. from statGroup in ParseGroups(GeneralStats)
           from name in statGroup.Names
           select statGroup.Headings.FirstOrDefault() + name,
        .. from statGroup in ParseGroups(UnitStats)
           from unit in statGroup.Names
           from heading in statGroup.Headings
           select unit + heading,
        .. Combine(["MissionCompleted", "ChallengesCompleted"], Enum.GetNames(typeof(Mission))),
        .. Combine(["Fired", "Purchased", "FullyUpgradedWeapon"], Enum.GetNames(typeof(WeaponType))),
        .. Combine(["Fired", "DamageWith", "HitsWith", "HitRateWith"], Enum.GetNames(typeof(WeaponGroup))),
        .. Combine(["Purchased", "FullyUpgradedRudid"], Enum.GetNames(typeof(RudidType))),
        .. Combine(["UsedGift"], Enum.GetNames(typeof(GiftType))),
        .. Combine(Units,
            [.. ParseGroups(UnitStats).SelectMany(statGroup => statGroup.Headings), .. Combine(["EnemiesKilledBy"], Weapons)]),
        "ResourcesOpened",
    ]).Distinct(StringComparer.OrdinalIgnoreCase);

    // This class calls Enum.GetNames(Type), since Enum.GetNames<T>() would be compiled for each type, and the game's start waits for these names.

    static IEnumerable<string> Units
    {
        // These are the prefixes for the Combine call in All that joins units with endings, so one
        // unit meets the full list of endings before the next is asked for. The getter is an
        // iterator: it runs only while All fills its list, and afresh at each read of All. A
        // prefix Tank with the endings AlliesSpawned and EnemiesKilledByCannon leads to
        // TankAlliesSpawned and TankEnemiesKilledByCannon. UnitStats gives both already, so
        // Distinct keeps their earlier places, and only combinations that the tables lack get new
        // numbers. Two types that share a prefix merely repeat names, which Distinct drops too.
        get
        {
            // GetValues sorts by the members' unsigned values, not by their order in the source,
            // and a value with two names comes twice. A new unit type's value thus decides where
            // its names land: those of types with higher values move back, and so does
            // ResourcesOpened, while names from the tables and the other enums come earlier in All
            // and stay put. The call returns a plain Array, whose elements the loop casts to
            // UnitType. The prefix comes from TypeInfoScript, not from the member's name; where a
            // table's word for a unit differs from it, both spellings become names.
            foreach (UnitType type in Enum.GetValues(typeof(UnitType)))
                yield return TypeInfoScript.GetStatisticPrefix(type);
        }
    }

    /// <summary>
    /// Endings for EnemiesKilledBy: All puts that word before each entry and a unit's prefix before
    /// the result. An entry Cannon_Plague and the prefix Tank give
    /// TankEnemiesKilledByCannon_Plague, the very name that UnitStats forms from Tank and its
    /// heading EnemiesKilledByCannon_Plague, so the two sources meet in one statistic. Groups stand
    /// before types, which settles the order in which combinations missing from the tables get
    /// their numbers. A name found in both enums appears twice here but once in All. Each read
    /// builds a new array; All reads it once, before the pairing with units begins, not once for
    /// each unit.
    /// </summary>
    static string[] Weapons => [.. Enum.GetNames(typeof(WeaponGroup)), .. Enum.GetNames(typeof(WeaponType))];

    /// <summary>
    /// The prefix loop is the outer one: Fired and Purchased with A and B give FiredA, FiredB,
    /// PurchasedA, PurchasedB. Swapping the loops would renumber the statistics made here, since
    /// places become numbers. The parts are joined without a separator, an empty list on either
    /// side gives no names, and repeats are left to Distinct in All. The query is lazy and walks
    /// the suffixes again for each prefix, so costly suffixes belong in a finished list; the call
    /// for units passes a collection expression, which saves parsing UnitStats once for each unit.
    /// Prefixes are walked only once, which suits the iterator in Units.
    /// </summary>
    static IEnumerable<string> Combine(IEnumerable<string> prefixes, IEnumerable<string> suffixes) =>
        from prefix in prefixes from suffix in suffixes select prefix + suffix;

    /// <summary>Headings are the words before ":".</summary>
    static IEnumerable<(string[] Headings, string[] Names)> ParseGroups(string text) =>
        from statGroup in text.Split(';', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries)
        let parts = statGroup.Split(':')
        select (parts.Length > 1 ? SplitWords(parts[0]) : [], SplitWords(parts[^1]));

    /// <summary>
    /// A null separator splits at any white space, so the tables may wrap and indent freely; the
    /// cast picks the overload that takes a char array. Dropping empty entries matters because
    /// indents and the space after a colon would otherwise yield empty words, and "Fired: RPG Any"
    /// would also give a bare Fired. ParseGroups cuts that group into "Fired" and " RPG Any", and
    /// this method turns the second part into RPG and Any. Blank text gives an empty array. Without
    /// a colon the headings are empty: GeneralStats then uses the words as whole names, while in
    /// UnitStats such a group would yield nothing.
    /// </summary>
    static string[] SplitWords(string text) => text.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries);
}
