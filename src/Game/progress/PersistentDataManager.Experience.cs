namespace Kestrova;

public static partial class PersistentDataManager
{
    public static int GetPlayerLevel()
    {
        var experience = playerData?.experiencePoints ?? 0;
        return StaticDataFinder.GetAllRanks().FindLast(rank => rank.lowerThreshold <= experience)?.levelAsInt ?? 0;
    }
}
