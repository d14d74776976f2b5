namespace Kestrova;

/// <summary>What the crew remembers of the last flight, if it was lost. They come back to it when they have something that would have helped.</summary>
public sealed class LastDefeat
{
    const string Key = "LastDefeat";

    /// <summary>Seconds without a rocket.</summary>
    const float MinEmptyTime = 20;

    const int CrowdSize = 10;

    /// <summary>The mission's key.</summary>
    public string Mission = "";

    /// <summary>The drone carried the first missiles, K4M1, and tanks were left. No shot needs to have missed.</summary>
    public bool HasLanceMissedTanks;

    /// <summary>The player was out of the first rockets, K4R1, for a while, and soldiers were left.</summary>
    public bool HasSlingRunDry;

    /// <summary>Time ran out while many enemies were left.</summary>
    public bool HasTimeRunOut;

    /// <summary>Times in a row that the drone was shot down.</summary>
    public int ShotDown;

    /// <summary>Null after a victory.</summary>
    public static LastDefeat? Saved => HVJsonHelper.Deserialize<LastDefeat>(Prefs.GetText(Key));

    public static void Forget() => Prefs.Delete(Key);

    public static void Update(MissionResult result, FlightRecorder? recorder)
    {
        if (result.IsWon || result.Mission is not { } mission)
        {
            Forget();
            return;
        }

        Prefs.Set(Key, HVJsonHelper.Serialize(new LastDefeat
        {
            Mission = mission.pk,
            HasLanceMissedTanks = CountRemaining("Tank") > 0 && recorder?.GetEmptySeconds(WeaponType.Missile_K4M1) != null,
            HasSlingRunDry = CountRemaining("AllSoldier") > 0 && recorder?.GetEmptySeconds(WeaponType.Rocket_K4R1) >= MinEmptyTime,
            HasTimeRunOut = result.End == MissionState.Failed_TimeExpired && CountRemaining("") >= CrowdSize,
            ShotDown = result.End == MissionState.Failed_RudidKilled ? (Saved?.ShotDown ?? 0) + 1 : 0,
        })!);
    }

    static float CountRemaining(string kind) => StatManagerScript.GetStat(kind + "EnemiesRemaining");
}
