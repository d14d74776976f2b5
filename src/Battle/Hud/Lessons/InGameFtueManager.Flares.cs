namespace Kestrova;

partial class InGameFtueManager
{
    /// <summary>Metres between a launcher's missile and the drone at which the lesson begins.</summary>
    const float LessonDistance = 330;
    const float SlowTimeScale = 0.05f;

    /// <summary>Real seconds until the battle goes on without a flare.</summary>
    const float MaxFlareWait = 8;

    bool isTeachingFlares;
    bool hasTaughtFlares;
    float flareWaitLeft;

    static bool KnowsFlares => PersistentDataManager.IsInGameFTUETutorialStateFinished(eINGAME_FTUE_SAVE_STATE.Flares);

    /// <summary>Matches don't teach flares: their time is the same for all players, and can't be slowed.</summary>
    bool MayTeachFlares => !hasTaughtFlares && !KnowsFlares && !IsInGameFtueRunning && !PersistentDataManager.AreLessonsSkipped
        && !PersistentDataManager.IsMatch && MissionManagerScript.GetMissionState() == MissionState.InProgress;

    /// <summary>Teaches flares to players who have never used them, with the first launcher's missile of a mission that comes close.</summary>
    void WatchForMissiles()
    {
        if (Time.Scale == 0)
            return;

        if (isTeachingFlares)
            GoOnTeachingFlares();
        else if (MayTeachFlares && PlayerRudidControllerScript.Instance is { HasFlares: true } drone
            && ProjectileScript.IsLauncherMissileWithin(LessonDistance, drone.Position))
        {
            isTeachingFlares = true;
            hasTaughtFlares = true;
            flareWaitLeft = MaxFlareWait;
            Time.Scale = SlowTimeScale;
            Show(listConditionalFtueObj.Find(step => step.chapter == eINGAME_FTUE_SAVE_STATE.Flares)!);
        }
    }

    void GoOnTeachingFlares()
    {
        flareWaitLeft -= Time.RealDelta;
        if (flareWaitLeft > 0 && PlayerRudidControllerScript.IsHunted && MissionManagerScript.GetMissionState() == MissionState.InProgress)
            Time.Scale = SlowTimeScale;   // also after a pause
        else
            StopTeachingFlares();
    }

    void LearnFlares()
    {
        if (!KnowsFlares)
            PersistentDataManager.SetInGameFTUETutorialStateComplete(eINGAME_FTUE_SAVE_STATE.Flares);

        if (isTeachingFlares)
            StopTeachingFlares();
    }

    /// <summary>Ends the lesson, and lets time run as usual again, unless the game is paused.</summary>
    void StopTeachingFlares()
    {
        isTeachingFlares = false;
        if (Time.Scale > 0)
            Time.Scale = 1;

        Clear();
    }
}
