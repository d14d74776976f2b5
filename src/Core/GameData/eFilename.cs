namespace Kestrova;

/// <summary>The catalogue's data files by name, in the order in which they are read.</summary>
public enum eFilename
{
    Iap, currency_costs, gifts, mission, missionchallenge, achievement, eventcondition, storeData, contentbundleitem,
    rudid, droneloadoutupgrade, dronestatupgrade, rudidLevelPrice, weapons, weaponstatupgrade, WeaponLevelPrice,
    PvpChallenges, max,
}
