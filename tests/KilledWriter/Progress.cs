using System.IO.MemoryMappedFiles;
using Engine;
using Kestrova;

namespace KilledWriter;

static class Progress
{
    const int SavesPerSession = 20;

    /// <summary>Earns one token and one point of experience at a time, and notes in a shared file how many are saved.</summary>
    public static void Write(string folder, string savedCountFile)
    {
        using var sharedFile = MemoryMappedFile.CreateFromFile(savedCountFile, FileMode.Open);
        using var count = sharedFile.CreateViewAccessor();
        while (true)
        {
            using var game = new Game(folders: GameFolders.In(folder));
            PersistentDataManager.LoadPlayerData("", "");
            for (var i = 0; i < SavesPerSession; i++)
            {
                using (PersistentDataManager.SaveTogether())
                {
                    PersistentDataManager.AdjustCurrency("BattleTokens", 1);
                    PersistentDataManager.AdjustExperiencePoints(1);
                }

                count.Write(0, PersistentDataManager.GetCurrencyOwned("BattleTokens"));
            }
        }
    }
}
