namespace Kestrova;

public static partial class PersistentDataManager
{
    public static bool IsFTUETutorialStateFinished(int step) => false;
    public static void SetFTUETutorialStateComplete(int step) { }
}
