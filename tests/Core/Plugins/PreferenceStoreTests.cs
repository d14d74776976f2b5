/*
 * Checks the two preference stores, HVPlayerPref on disk and PluginsCloudPref with its merge of a
 * server's copy. Most tests write in one Game, dispose it and read in a second Game on the same
 * folder, so the values must have passed through the file. Some tamper with that file in between,
 * by cutting it short, emptying it or holding it open.
 */
namespace Kestrova.Tests;

public sealed class PreferenceStoreTests : IDisposable
{
    readonly GameFolders folders = GameFolders.In(Directory.CreateTempSubdirectory("stores").FullName);

    string StoreFile => Path.Combine(folders.Player, "dunmoregames", "HVPlayerPref.bin");

    [Fact]
    public void Values_come_back_with_the_kind_they_were_written_with()
    {
        using (new Game(folders: folders))
        {
            HVPlayerPref.SetInt("int", 5);
            HVPlayerPref.SetFloat("float", 0.1f);
            HVPlayerPref.SetDouble("double", 2.5);
            HVPlayerPref.SetLong("long", 5_000_000_000);
            HVPlayerPref.SetBool("bool", true);
            HVPlayerPref.SetString("text", "12");
            HVPlayerPref.SetString("none", null);
        }

        using var game = new Game(folders: folders);
        Assert.Equal(5, HVPlayerPref.GetInt("int", 0));
        Assert.Equal(0.1f, HVPlayerPref.GetFloat("float", 0));
        Assert.Equal(2.5, HVPlayerPref.GetDouble("double", 0));
        Assert.Equal(5_000_000_000, HVPlayerPref.GetLong("long", 0));
        // A bool reads back as the text "True" and the text "12" as the number 12, so text and
        // other kinds convert.
        Assert.Equal("True", HVPlayerPref.GetString("bool", ""));
        Assert.Equal(12, HVPlayerPref.GetInt("text", 0));
        Assert.Equal("other", HVPlayerPref.GetString("none", "other"));
        // Between int and long nothing converts: the given default comes back. For the long this
        // also avoids a cut, since 5,000,000,000 exceeds the int limit of 2,147,483,647.
        Assert.Equal(7, HVPlayerPref.GetLong("int", 7));
        Assert.Equal(3, HVPlayerPref.GetInt("long", 3));
        // A null is stored as a key without a value: HasKey finds it, while GetString gives the
        // default.
        Assert.True(HVPlayerPref.HasKey("none"));
    }

    /// <summary>
    /// The server's copy has the time 5. A local time of 4 is older, so theirs wins; at 5 the two
    /// are equal and ours stays.
    /// </summary>
    [Theory]
    [InlineData(4, "theirs")]
    [InlineData(5, "ours")]
    public void A_servers_copy_is_merged_once_and_the_newer_side_wins(int localTime, string expectedWinner)
    {
        using var game = new Game();
        HVPluginsManager.Initialize();
        HVPlayerPref.SetString("hv_cloupd_pref_sync_time_local", $"{localTime}");
        HVPlayerPref.SetBool("12_isExpired", true);   // so the merge deletes "12_isCollected"
        foreach (var key in new[] { "a", "b", "12_isCollected", "112_isCollected" })
            PluginsCloudPref.SetStringInCloud(key, "ours");   // writes this machine's copy

        // The second copy is newer than either side, yet it must change nothing, because only the
        // first merge counts.
        foreach (var (value, time) in new[] { ("theirs", 5L), ("too late", 9L) })
            PluginsCloudPref.instance!.MergerLocalAndCloudPrefData(
                new Dictionary<string, object?> { ["b"] = value, ["c"] = value, ["syncTime"] = time });

        // "a" exists only here and "c" only in the server's copy, so both are kept whatever the
        // times. The expiry of 12 empties its own key but not that of 112, which merely ends
        // alike.
        Assert.Equal(["ours", expectedWinner, "theirs", "", "ours"],
            new[] { "a", "b", "c", "12_isCollected", "112_isCollected" }.Select(PluginsCloudPref.GetStringFromCloud));
    }

    [Fact]
    public void A_damaged_file_gives_the_values_before_the_last_change()
    {
        using (new Game(folders: folders))
        {
            HVPlayerPref.SetInt("coins", 1);
            // The second write leaves the state with 1 as the one before the last change, which is
            // what a damaged file falls back to.
            HVPlayerPref.SetInt("coins", 2);
        }

        File.WriteAllText(StoreFile, "{\"coins\":[\"Int");
        using (new Game(folders: folders))
        {
            Assert.Equal(1, HVPlayerPref.GetInt("coins", 0));
            // Must clear the earlier values too; otherwise the emptied file below would bring the
            // coins back.
            HVPlayerPref.DeleteAll();
        }

        File.WriteAllText(StoreFile, "");
        using var game = new Game(folders: folders);
        Assert.False(HVPlayerPref.HasKey("coins"));
    }

    [Fact]
    public void The_newest_values_outlive_a_program_that_holds_the_file_for_a_moment()
    {
        using (new Game(folders: folders))
        {
            HVPlayerPref.SetInt("coins", 1);
            HVPlayerPref.SetInt("coins", 2);
        }

        // FileShare.None keeps the game from opening the file for about 300 ms. It has to wait:
        // falling back to the earlier values would give 1 instead of 2.
        var heldFile = new FileStream(StoreFile, FileMode.Open, FileAccess.ReadWrite, FileShare.None);
        var program = new Thread(() =>   // a thread of its own, since those of the pool may be busy with other tests
        {
            Thread.Sleep(300);
            heldFile.Dispose();
        });
        program.Start();
        using (new Game(folders: folders))
            Assert.Equal(2, HVPlayerPref.GetInt("coins", 0));

        // The file must be released before Dispose deletes the folder.
        program.Join();
    }

    public void Dispose() => Directory.Delete(folders.Player, true);
}
