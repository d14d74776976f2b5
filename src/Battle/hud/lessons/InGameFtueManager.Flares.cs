namespace Kestrova;

partial class InGameFtueManager
{
    /// Metres between a launcher's missile and the drone, and how fast the game's time goes while it waits for a flare.
    const float Close = 330, Slowly = 0.05f;

    bool isTeachingFlares;

    static bool KnowsFlares => PersistentDataManager.IsInGameFTUETutorialStateFinished((int)eINGAME_FTUE_SAVE_STATE.Flares);

    /// Whoever has never used them learns it from the first launcher that hunts him.
    void WatchForMissiles()
    {
        if (isTeachingFlares && !PlayerRudidControllerScript.IsHunted)   // too late
            StopTeachingFlares();
        if (isTeachingFlares || IsInGameFtueRunning || KnowsFlares || PersistentDataManager.AreLessonsSkipped
            || PlayerRudidControllerScript.Instance is not { HasFlares: true } drone)
            return;
        foreach (var shot in Scene.Tagged("Missile"))
            if (!shot.IsGone && shot.ActiveInScene && shot.Name == "Proj_SAM_Prefab" && Vector3.Distance(shot.Position, drone.Position) < Close)
            {
                isTeachingFlares = true;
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
