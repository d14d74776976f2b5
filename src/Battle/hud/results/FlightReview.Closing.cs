namespace Kestrova;

/// <summary>What one of the cast says at the end. The words depend on who isn't coming home.</summary>
partial class FlightReview
{
    const float CriticalArmour = 0.15f;
    const float QuickShare = 2 / 3f;

    static readonly string[] hardWon =
        ["Closing_HardWon_Goeldner", "Closing_HardWon2_Goeldner", "Closing_HardWon3_Goeldner", "Closing_HardWon4_Goeldner"];

    /// <summary>Changes with each victory: beginners lose many of their people in one mission after the other.</summary>
    static string HardWon => hardWon[PersistentDataManager.playerData!.missionData.Sum(mission => mission.noOfWins) % hardWon.Length];

    static float Marines(string suffix) => Stat("Soldier_Marine" + suffix);
    static float Lost => Stat("AlliesKilled");

    static bool CanHurtDrone => Array.Exists(["SAM", "SSM", "SoldierRPG", "AASite", "Heli"], kind => HasHappened(kind + "EnemiesSpawned"));

    bool IsQuick => payout.Mission is { } mission && MissionOutline.FromMission(mission) is { Minutes: > 0 } usual
        && StatManagerScript.GetStat(StatsKey.MissionDuration) < QuickShare * 60 * usual.Minutes;

    /// <summary>The key of the words, which ends with the speaker's name, and the number in them. Empty when there is nothing to add.</summary>
    public (string Key, int Number) Closing => payout.IsWon ? AfterVictory : (AfterDefeat, 0);

    /// <summary>True when the infected have come in to people who wait behind the door. These aren't all seen, and not counted as dead.</summary>
    bool HaveInfectedComeIn => payout.End == MissionState.Failed_EnemyAtPoint && HasHappened("AnyZombieEnemiesSpawned");

    string AfterDefeat => payout.End == MissionState.Failed_RudidKilled ? "Closing_DroneLost_Lexi"
        : Lost > 0 || HaveInfectedComeIn ? "Closing_PeopleLost_Goeldner"
        : "Closing_GroundLost_Tann";

    (string, int) AfterVictory
    {
        get
        {
            var marines = Marines("AlliesKilled");
            var survivors = Survivors("AlliesKilled");
            var saved = (int)(Survivors("AlliesSpawned") - Survivors("AlliesKilled"));
            return HasHappened("AlliesKilledByPlayer") ? ("Closing_OwnFire_Goeldner", 0)
                : 2 * Lost > Stat("AlliesSpawned") || HousesLost > 1 ? (HardWon, 0)
                : marines > 0 && marines + survivors > 1 ? ("Closing_SomeLost_Goeldner", (int)(marines + survivors))
                : marines > 0 ? ("Closing_OneLost_Tann", 0)
                : Lost == 0 && Marines("AlliesSpawned") > 0 ? ("Closing_AllHome_Tann", 0)
                : survivors > 0 && saved > 1 ? ("Closing_SomeSaved_Reck", saved)
                : Lost == 0 && Survivors("AlliesSpawned") > 0 ? ("Closing_AllSaved_Reck", 0)
                : HousesLost > 0 ? ("Closing_HouseLost_Tann", 0)
                : flight?.ArmourLeft < CriticalArmour ? ("Closing_Barely_Lexi", 0)
                : flight?.IsUntouched == true && CanHurtDrone ? ("Closing_Untouched_Lexi", 0)
                : IsQuick ? ("Closing_Quick_Lexi", 0)
                : ("", 0);
        }
    }
}
