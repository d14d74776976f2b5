namespace Kestrova;

/// <summary>The lessons that are done: those of the menu, and the hints in missions.</summary>
public static partial class PersistentDataManager
{
    /// <summary>Whether this player gets no lessons.</summary>
    public static bool AreLessonsSkipped => HVGameVariable.Instance.IsFTUESKIP || playerData?.HasSkippedLessons == true;

    /// <summary>Ends all lessons, for good.</summary>
    public static void SkipLessons()
    {
        Array.Fill(LoadedPlayerData.FTUETutorialStateBool, true);
        Array.Fill(LoadedPlayerData.InGameFTUETutorialStateBool, true);
        LoadedPlayerData.FtueSaveState = eFTUE_SAVE_STATE.NONE;
        LoadedPlayerData.HasSkippedLessons = true;
        SavePlayerData();
        MessageManagerScript.OnLessonsSkipped.Raise();
    }

    public static bool IsFTUETutorialStateFinished(eFTUE_SAVE_STATE current) => LoadedPlayerData.FTUETutorialStateBool[(int)current];

    public static void SetFTUETutorialStateComplete(eFTUE_SAVE_STATE current)
    {
        LoadedPlayerData.FTUETutorialStateBool[(int)current] = true;
        SavePlayerData();
    }

    public static bool IsInGameFTUETutorialStateFinished(eINGAME_FTUE_SAVE_STATE current) =>
        LoadedPlayerData.InGameFTUETutorialStateBool[(int)current];

    public static void SetInGameFTUETutorialStateComplete(eINGAME_FTUE_SAVE_STATE current)
    {
        LoadedPlayerData.InGameFTUETutorialStateBool[(int)current] = true;
        SavePlayerData();
    }

    /// <summary>
    /// Whether the mission that teaches <paramref name="lesson"/> was won, and the lesson is done or skipped. Until then the player can't
    /// lose that mission.
    /// </summary>
    public static bool IsMissionLearnt(eINGAME_FTUE_SAVE_STATE lesson)
    {
        if (lesson == eINGAME_FTUE_SAVE_STATE.NONE)
            return true;

        if (playerData is null)
            return false;

        var mission = lesson switch
        {
            eINGAME_FTUE_SAVE_STATE.First_Mission => Mission.Challenge_T1_C1,
            eINGAME_FTUE_SAVE_STATE.Second_Mission => Mission.Challenge_T1_C2,
            eINGAME_FTUE_SAVE_STATE.Diamond_Click => Mission.Challenge_T1_C3,   // teaches the marks at the picture's edge
            _ => Mission.None,
        };
        return (mission == Mission.None || CheckMissionEventCompleted($"{mission}", false))
            && (AreLessonsSkipped || IsInGameFTUETutorialStateFinished(lesson));
    }

    /// <summary>Repeats the first two lessons in a mission that was begun before, but not won.</summary>
    public static void RepeatLesson(eINGAME_FTUE_SAVE_STATE lesson)
    {
        if (!AreLessonsSkipped && lesson is eINGAME_FTUE_SAVE_STATE.First_Mission or eINGAME_FTUE_SAVE_STATE.Second_Mission)
            LoadedPlayerData.InGameFTUETutorialStateBool[(int)lesson] = false;
    }
}
