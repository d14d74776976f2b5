namespace Kestrova;

partial class InGameFtueManager
{
    /// Metres between a launcher's missile and the drone, and how fast the game's time goes while it waits for a flare.
    const float Close = 330, Slowly = 0.05f;

    /// Seconds of the player until the battle goes on without one.
    const float Patience = 8;

    bool isTeachingFlares, hasTaughtFlares;
    float teachesUntil;

    static bool KnowsFlares => PersistentDataManager.IsInGameFTUETutorialStateFinished((int)eINGAME_FTUE_SAVE_STATE.Flares);

    /// Whoever has never used them learns it from the first launcher of a mission that hunts him.
    void WatchForMissiles()
    {
        if (isTeachingFlares && (!PlayerRudidControllerScript.IsHunted || Time.RealNow > teachesUntil))   // too late
            StopTeachingFlares();
        if (hasTaughtFlares || IsInGameFtueRunning || KnowsFlares || PersistentDataManager.AreLessonsSkipped
            || PlayerRudidControllerScript.Instance is not { HasFlares: true } drone)
            return;
        foreach (var shot in Scene.Tagged("Missile"))
            if (!shot.IsGone && shot.ActiveInScene && shot.Name == "Proj_SAM_Prefab" && Vector3.Distance(shot.Position, drone.Position) < Close)
            {
                isTeachingFlares = hasTaughtFlares = true;
                teachesUntil = Time.RealNow + Patience;
                Time.Scale = Slowly;
                Show(listConditionalFtueObj.Find(step => step.chapter == eINGAME_FTUE_SAVE_STATE.Flares)!);
                return;
            }
    }

    void LearnFlares()
    {
        if (!KnowsFlares)
            PersistentDataManager.SetInGameFTUETutorialStateComplete((int)eINGAME_FTUE_SAVE_STATE.Flares);
        if (isTeachingFlares)
            StopTeachingFlares();
    }

    void StopTeachingFlares()
    {
        (isTeachingFlares, Time.Scale) = (false, 1);
        Clear();
    }
}
