namespace Kestrova;

/// <summary>What has happened in a mission, so that the results speak of this flight and no other.</summary>
public sealed partial class FlightReview(MissionResult result)
{
    /// <summary>Fewer shots say nothing about the aim.</summary>
    const int MinShots = 20;

    const int OverheatThreshold = 3;
    const float AlmostWonThreshold = 0.9f;
    const float WornThreshold = 0.5f;
    const float GoodHitRate = 0.25f;

    /// <summary>Rating points that the cannon must lack to explain a defeat.</summary>
    const float MinRatingGap = 1;

    static MissionManagerScript? MissionManager => MissionManagerScript.Instance;

    readonly FlightRecorder? recorder = Player.Drone?.Get<FlightRecorder>();

    static float Stat(string name) => StatManagerScript.GetStat(name);
    static bool HasHappened(string name) => Stat(name) > 0;

    static float CountCivilians(string suffix) => Stat("LabRat" + suffix) + Stat("Technician" + suffix) + Stat("Camper" + suffix);
    static float HousesLost => Stat("BuildingKilledByEnemy") + Stat("BuildingKilledByPlayer");
    static bool IsArmourLeft => HasHappened("TankEnemiesRemaining") || HasHappened("APCEnemiesRemaining");

    bool IsDark => result.Mission?.sceneArtName is { } sceneName
        && Array.Exists(["Night", "Snowfall", "Smoke"], sceneName.Contains);

    static WeaponScript? FindWeapon(WeaponGroup group) => PlayerRudidControllerScript.Instance?.m_WeaponScriptList
        .FirstOrDefault(weapon => weapon?.Get<TypeInfoScript>()?.m_WeaponGroup == group);

    /// <summary>How many kills or points were missing. 0 for objectives that aren't measured on the way.</summary>
    public static int RemainingCount
    {
        get
        {
            if (MissionManager?.GetWinConditionActive() is not { } goal)
                return 0;

            var share = MissionManager.GetWinConditionFactor(goal);
            return share >= 0 ? (int)MathF.Round(goal.m_Threshold * (1 - share)) : 0;
        }
    }

    static bool IsAlmostWon => MissionManager?.GetWinConditionFactor(MissionManager.GetWinConditionActive()) is >= AlmostWonThreshold and < 1;

    bool IsUnderpowered => result.Mission is { } mission
        && RecommendationSystemController.Instance.GetMissionRequirement(mission.missionPkAsEnum)?.m_WeponCatagoryList
            .Find(requirement => requirement.m_WeaponCatagory == WeaponStaticData.WeaponType.Cannon) is { } cannon
        && StaticDataFinder.GetWeapon($"{FindWeapon(WeaponGroup.Cannon)?.WeaponPK}")?.GetWeaponCurrentRating() <= cannon.m_MinimumRating - MinRatingGap;

    /// <summary>True when the player has left the mission before trying anything.</summary>
    bool IsUntried => result.End == MissionState.Invalid && Stat("FiredAny") < MinShots;

    /// <summary>
    /// Advice on the defeat. Null after a victory, for a flight in which nothing was tried, or when nobody has written any. The first cause that holds
    /// counts; advice without a cause changes with the number of defeats.
    /// </summary>
    public StructLoseReasionConfig? Advice
    {
        get
        {
            if (result.IsWon || IsUntried || MissionManager is not { m_FailMessageList: { Count: > 0 } all })
                return null;

            var defeatsSinceVictory = PersistentDataManager.playerData!.missionData.Find(entry => entry.pk == result.Mission?.pk)?.attempts ?? 0;
            return all.Find(advice =>
                advice.Cause == DefeatCause.None ? advice.m_MissionLoseCount >= defeatsSinceVictory : IsCausedBy(advice.Cause)) ?? all[^1];
        }
    }

    bool IsCausedBy(DefeatCause cause)
    {
        var end = result.End;
        var isShotDown = end == MissionState.Failed_RudidKilled;
        var haveEnemiesPassed = end == MissionState.Failed_EnemyAtPoint;
        var areAlliesLost = end is MissionState.Failed_AlliesKilled or MissionState.Failed_AlliesDefeated;
        var worst = isShotDown ? recorder?.WorstEnemy : null;
        return cause switch
        {
            DefeatCause.WrongCar => haveEnemiesPassed && Scene.GetAll<Suspect>().Exists(car => car.CarriesVip),
            DefeatCause.Close => IsAlmostWon,
            DefeatCause.WornDrone => isShotDown && recorder?.ArmourAtStart < WornThreshold,
            DefeatCause.Missiles => worst is UnitType.SAM or UnitType.SSM,
            DefeatCause.Rockets => worst is UnitType.SoldierRPG or UnitType.Raider,   // raiders reach the drone with rockets only
            DefeatCause.Guns => worst == UnitType.AASite,
            DefeatCause.Helicopters => worst == UnitType.Heli,
            DefeatCause.OwnFire => areAlliesLost && HasHappened("AlliesKilledByPlayer")
                && 2 * Stat("AlliesKilledByPlayer") >= Stat("AlliesKilled"),
            DefeatCause.SurvivorsLost => areAlliesLost && CountCivilians("AlliesKilled") > 2 * CountCivilians("EnemiesKillByRaiders")
                && HasHappened("AnyZombieEnemiesSpawned"),   // the infected killed most of them, not the raiders
            DefeatCause.AlliesLost => areAlliesLost,
            DefeatCause.BuildingsLost => end == MissionState.Failed_BuildingsDestroyed,
            DefeatCause.Noise => recorder?.WasLoud == true,
            DefeatCause.EnemiesPassed => haveEnemiesPassed,
            DefeatCause.Dark => end is not (MissionState.Failed_TimeExpired or MissionState.Invalid) && IsDark && recorder?.HasUsedThermal == false,
            DefeatCause.Overheated => Stat("OverheatedCount") >= OverheatThreshold,
            DefeatCause.ArmourByCannon => IsArmourLeft && HasHappened("FiredCannon") && FindWeapon(WeaponGroup.Missile) is null,
            DefeatCause.MissilesOnSoldiers => IsArmourLeft && HasHappened("EnemiesKilledByMissile")
                && 2 * Stat("AllSoldierEnemiesKilledByMissile") > Stat("EnemiesKilledByMissile"),
            DefeatCause.MissilesUnused => IsArmourLeft && FindWeapon(WeaponGroup.Missile) is { m_CurrentClipAmmo: > 0 },
            DefeatCause.Misses => Stat("FiredAny") >= MinShots && Stat("HitsWithAny") < GoodHitRate * Stat("FiredAny"),
            DefeatCause.Underpowered => IsUnderpowered,
            _ => true,
        };
    }
}
