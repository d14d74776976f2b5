namespace Kestrova;

/// The lessons that are done: those of the menu, and the hints in missions.
public static partial class PersistentDataManager
{
    public static bool IsFTUETutorialStateFinished(int current) => Player.FTUETutorialStateBool[current];

    public static void SetFTUETutorialStateComplete(int current)
    {
        if (current == 0 && !IsFTUETutorialStateFinished(0))
            FacebookManager.LogCompletedTutorialEvent("Training", true);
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
