namespace Kestrova;

partial class InGameFtueManager
{
    /// Metres between a launcher's missile and the drone, and how fast the game's time goes while it waits for a flare.
    const float Close = 330, Slowly = 0.05f;

    /// Seconds of the player until the battle goes on without one.
    const float Patience = 8;

    bool isTeachingFlares, hasTaughtFlares;
    float waitsForFlare;

    static bool KnowsFlares => PersistentDataManager.IsInGameFTUETutorialStateFinished(eINGAME_FTUE_SAVE_STATE.Flares);

    /// The time of a match is the same for all players.
    bool MayTeachFlares => !hasTaughtFlares && !KnowsFlares && !IsInGameFtueRunning && !PersistentDataManager.AreLessonsSkipped
        && PersistentDataManager.gameMode != GameMode.PVPMode && MissionManagerScript.GetMissionState() == MissionState.InProgress;

    /// Whoever has never used them learns it from the first launcher of a mission that hunts him.
    void WatchForMissiles()
    {
        if (Time.Scale == 0)
            return;
        if (isTeachingFlares)
            GoOnTeachingFlares();
        else if (MayTeachFlares && PlayerRudidControllerScript.Instance is { HasFlares: true } drone && IsMissileCloseTo(drone))
        {
            isTeachingFlares = hasTaughtFlares = true;
            waitsForFlare = Patience;
            Time.Scale = Slowly;
            Show(listConditionalFtueObj.Find(step => step.chapter == eINGAME_FTUE_SAVE_STATE.Flares)!);
        }
    }

    static bool IsMissileCloseTo(PlayerRudidControllerScript drone)
    {
        foreach (var shot in Scene.Tagged("Missile"))
            if (!shot.IsGone && shot.ActiveInScene && shot.Name == "Proj_SAM_Prefab" && Vector3.Distance(shot.Position, drone.Position) < Close)
                return true;
        return false;
    }

    void GoOnTeachingFlares()
    {
        waitsForFlare -= Time.RealDelta;
        if (waitsForFlare > 0 && PlayerRudidControllerScript.IsHunted && MissionManagerScript.GetMissionState() == MissionState.InProgress)
            Time.Scale = Slowly;   // also after a pause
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

    /// A pause goes on.
    void StopTeachingFlares()
    {
        isTeachingFlares = false;
        if (Time.Scale > 0)
            Time.Scale = 1;
        Clear();
    }
}
