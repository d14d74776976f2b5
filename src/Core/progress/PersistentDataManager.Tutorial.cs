namespace Kestrova;

/// The lessons that are done: those of the menu, and the hints in missions.
public static partial class PersistentDataManager
{
    /// Nobody teaches this player anything.
    public static bool AreLessonsSkipped => HVGameVariable.Instance.IsFTUESKIP || playerData?.HasSkippedLessons == true;

    /// For good.
    public static void SkipLessons()
    {
        Array.Fill(Player.FTUETutorialStateBool, true);
        Array.Fill(Player.InGameFTUETutorialStateBool, true);
        (Player.FtueSaveState, Player.HasSkippedLessons) = (eFTUE_SAVE_STATE.NONE, true);
        SavePlayerData();
        MessageManagerScript.OnLessonsSkipped.Raise();
    }

    public static bool IsFTUETutorialStateFinished(int current) => Player.FTUETutorialStateBool[current];

    public static void SetFTUETutorialStateComplete(int current)
    {
        Player.FTUETutorialStateBool[current] = true;
        SavePlayerData();
    }

    public static bool IsInGameFTUETutorialStateFinished(int current) => Player.InGameFTUETutorialStateBool[current];

    public static void SetInGameFTUETutorialStateComplete(int current)
    {
        Player.InGameFTUETutorialStateBool[current] = true;
        SavePlayerData();
    }
}
