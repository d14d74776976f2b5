namespace Kestrova;

/// <summary>
/// What analytics call the places of the game, its drones, weapons, gifts and missions. The missions bear their keys and
/// stand in the order of the campaign.
/// </summary>
public enum HVA
{
    NONE = 1000, STORE_OFFER_TAB, STORE_GOLD_TAB, STORE_CASH_TAB, STORE_FREE_CASH, STROE_FREE_GOLD, HANGER,
    HANGER_ENHANCEMENTS, HANGER_DRONES, HANGER_CANNON, HANGER_MISSILE, HANGER_BOMB, HANGER_ANY, UPGRADE_DAMAGE,
    UPGRADE_RELOADTIME, UPGRADE_AERAOFEFFECT, UPGRADE_CAPACITY, HANGER_ROCKET, STROE_FREE_SUBSCRIPTION,
    STORE_BATTLE_TOKEN_TAB, STORE_TICKETS_TAB, PVP_ONETIMEOFER, STORE_ENERGY_TAB,

    RUDID = 2000, DZ1, DZ2, DZ3,

    WEAPON = 3000, Bomb_AirStrike, Bomb_SOLCannon, Countermeasures, DLCStrike4_leMission, NKEscort_leMission,
    FoxHound_leMission, RoadEscort_leMission, Cannon_Sound, Chaingun_Sniper, Cannon_K4C1, Cannon_K4C2, Missile_K4M1,
    Cannon_K4C3, Rocket_K4R1, Missile_K4M2, Cannon_K4C4, Missile_K4M3, Rocket_K4R2, Cannon_K4C5,

    GIFT = 4000, UpgradeKit, XPBooster, CashBooster, ReactiveArmor, ReserveFlares, Cash, CarePackage, Sabotage,
    Reinforcement, DamageIncreaser, FasterReload, AdvancedRadar, AirStrike, SOLCannon,

    MISSION = 5000, Tutorial, TutorialAdvanced, Small_Town_01, Small_Town_02, Small_Town_03, Small_Town_04,
    Small_Town_05, Small_Town_06, Small_Town_07, Small_Town_08, Small_Town_09, CanyonDefense, BaseEscort, RatTrap,
    Small_Town_12, CitySurvival, BattleStrike, RoadEscort, Small_Town_16, VillageDefense, DuckHunt1, CanyonSurvival,
    CityDefense, Small_Town_21, RoadSurvival, BattleDefense, Small_Town_24, DuckHunt2, Small_Town_26, DLCStrike2,
    DLCStrike3, DLCStrike4, DLCStrike5, SteelWall, DLCDefense1, DLCDefense2, DLCDefense3, DLCDefense4, DLCDefense5,
    DisputedTerritorySurvival, DisputedTerritoryStrike, DisputedTerritoryEscort, DisputedTerritoryStrike2,
    DisputedTerritoryStrike3, Mission_Templet1, Mission_Templet2, Mission_Templet3, Mission_Templet4,
    Mission_Templet5, Mission_Templet6, Mission_Templet7, Mission_Templet8, newMission1, newMission2, newMission3,
    newMission4, newMission5, PVP_Templet1, MAX,
}
