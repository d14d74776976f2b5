namespace Kestrova;

public static partial class PersistentDataManager
{
    public static bool CheckMissionEventCompleted(string missionPk, bool liveEvent) => false;
}
