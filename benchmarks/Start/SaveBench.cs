/*
 * Fills a player with an entry for every drone and weapon name and with 100 missions, then times a
 * full save and the fingerprint of the text it stored. Run is an iterator, so each measurement
 * happens when the caller asks for it, and the folder is deleted only when the caller reads to the
 * end.
 */
namespace Kestrova.Benchmarks.Start;

/// <summary>The cost of saving a player who owns everything.</summary>
static class SaveBench
{
    const int Missions = 100;

    public static IEnumerable<Measure> Run()
    {
        var folder = Directory.CreateTempSubdirectory("save").FullName;
        using (var game = new Game(folders: GameFolders.In(folder)))
        {
            PersistentDataManager.LoadPlayerData("", "");
            Fill(PersistentDataManager.playerData!);
            var changes = 0;
            yield return new("a full save", Timing.MeasureMedian(500, () =>
            {
                // A new number each time keeps a save from having the same data as the one before.
                changes++;
                PersistentDataManager.playerData!.experiencePoints = changes;
                PersistentDataManager.SavePlayerData();
            }), "ms", 4);
            // Reads what the last timed save stored, so this must follow the first measurement.
            var text = Prefs.GetText(PersistentDataManager.PlayerDataStorageId);
            yield return new("  its fingerprint", Timing.MeasureMedian(500, () => PlayerData.ComputeFingerprint(text)), "ms", 4);
        }

        // Comes after the using block, when the game has been disposed.
        Directory.Delete(folder, recursive: true);
    }

    static void Fill(PlayerData player)
    {
        // Drops what loading put there, so that no drone is listed twice.
        player.unlockedDrones.Clear();
        foreach (var name in Enum.GetNames<RudidType>())
        {
            var drone = new PlayerRudidData(name, 5, 5);
            // Count only ends the loop and gets no entry itself.
            for (var stat = ERudidStatType.Armor; stat < ERudidStatType.Count; stat++)
                drone.rudidStats.Add(new(name, stat, 5));

            foreach (var mode in Enum.GetValues<GameMode>())
                drone.GetLoadOut(mode);   // adds empty slots

            player.unlockedDrones.Add(drone);
        }

        player.unlockedWeapons.Clear();
        foreach (var name in Enum.GetNames<WeaponType>())
        {
            var weapon = new PlayerWeaponData(name, 5, WeaponStaticData.WeaponType.Cannon);
            for (var stat = WeaponStatType.Damage; stat < WeaponStatType.Count; stat++)
                weapon.weaponStats!.Add(new(name, stat, 5));

            player.unlockedWeapons.Add(weapon);
        }

        for (var i = 0; i < Missions; i++)
        {
            var mission = new PlayerMissionData($"Challenge_T9_C{i}") { ISComplete = true, noOfWins = 3 };
            mission.completedObjectives.Add(new() { m_pk = $"objective_{i}", m_completionState = CompletionState.complete });
            player.missionData.Add(mission);
            player.storyEvents.Add(new(mission.pk) { status = EStoryProgress.Completed, visited = true });
            player.statData.Add(new($"statistic_{i}", i));
        }
    }
}
