/*
 * Checks what the plugins do at the first start of a new build and when their log is written to
 * disk. All games of a test share one player folder, so starting another Game plays a restart of
 * the installed program. Files are written and inspected directly below "dunmoregames", where
 * downloads, logs and saved server replies have folders of their own. Dispose removes the whole
 * folder.
 */
namespace Kestrova.Tests;

public sealed class PluginsManagerTests : IDisposable
{
    readonly GameFolders folders = GameFolders.In(Directory.CreateTempSubdirectory("plugins").FullName);

    string Plugins(string path) => Path.Combine(folders.Player, "dunmoregames", path);

    public void Dispose() => Directory.Delete(folders.Player, recursive: true);

    [Fact]
    public void A_new_build_clears_the_downloads_of_the_old_one_once()
    {
        using (new Game(folders: folders))
        {
            HVPluginsManager.Initialize();
            PluginsCloudPref.SetStringInCloud("12_isCollected", "yes");
            HVPlayerPref.SetString("12_isCollected", "yes");
            // Makes the next start see another build. It has to follow Initialize, which records
            // the running version, as the third start below shows.
            HVPlayerPref.SetString("hv_plugin_build_version", "0.9.9");
            Util.WriteFile(Plugins("CDN_Files/GameData/old.json"), "{}", append: false);
        }

        using (new Game(folders: folders))
        {
            HVPluginsManager.Initialize();
            Assert.True(PluginsManager.isBuildVersionChanged);
            // The folder itself must remain, since listing a missing one would throw.
            Assert.Empty(Directory.GetFileSystemEntries(Plugins("CDN_Files")));
            // The same key is emptied in the cloud store but kept in the local one.
            Assert.Equal("", PluginsCloudPref.GetStringFromCloud("12_isCollected"));
            Assert.Equal("yes", HVPlayerPref.GetString("12_isCollected", ""));
            Util.WriteFile(Plugins("CDN_Files/GameData/new.json"), "{}", append: false);
        }

        using var game = new Game(folders: folders);
        HVPluginsManager.Initialize();
        // The second start has recorded its version, so this one clears nothing and new.json
        // survives.
        Assert.False(PluginsManager.isBuildVersionChanged);
        Assert.True(File.Exists(Plugins("CDN_Files/GameData/new.json")));
    }

    [Fact]
    public void A_new_build_deletes_the_old_logs_and_goes_on_with_its_own()
    {
        using var game = new Game(folders: folders);
        Util.WriteFile(Plugins("LogFiles/old.txt"), "old", append: false);
        // The flag must be on disk before the utility classes start, or "before" would not be
        // logged to a file.
        Util.WriteFileInExternal_Android(PluginsManager.FILE_NAME_HV_PLUGINS_CONFIG, """{ "debugFlags": ["hvpluginslogs"] }""");
        HVPluginsManager.InitializeUtilClasses();
        // Opens a log file ahead of the clean-up in Initialize, so logging has to go on after its
        // folder was emptied.
        HVPluginsLogs.Log("before");
        HVPluginsManager.Initialize();
        HVPluginsLogs.Log("after");
        HVPluginsLogs.CloseFile();
        // Exactly one file may be left, so old.txt is gone. The log was closed first so that it
        // can be read whole.
        Assert.Contains("HV_Logger: after", File.ReadAllLines(Assert.Single(Directory.GetFiles(Plugins("LogFiles")))));
    }

    [ReleaseFact]
    public void The_log_goes_to_a_file_only_while_a_tester_wants_it()
    {
        using var game = new Game(folders: folders);
        HVPluginsManager.Initialize();
        HVPluginsLogs.Log("unheard");
        HVPluginsLogs.SaveServerResponse("inbox", "unheard");
        Assert.False(Directory.Exists(Plugins("LogFiles")) || Directory.Exists(Plugins("Debug_Data")));

        // The flag works in this spelling and in lower case, as above. The staging address in the
        // same text must have no effect, which the last line checks.
        PluginsManager.ManageHVPluginsDebugger("""{ "debugFlags": ["HVPluginsLogs"], "stagingCountryUrl": "http://elsewhere" }""");
        HVPluginsLogs.Log("{0} of {1}", 1, null);
        // One argument too few for the pattern: the call must not throw, and the line still shows
        // the 2 in brackets.
        HVPluginsLogs.Log("{0} of {1}", 2);
        var aside = new Thread(() => HVPluginsLogs.Log("from another thread"));
        aside.Start();
        aside.Join();
        // The other thread has ended by now; this step gives the game a turn before the file is
        // read.
        game.Step();
        HVPluginsLogs.SaveServerResponse("inbox", "first");
        HVPluginsLogs.SaveServerResponse("inbox", "second");
        var lines = File.ReadAllLines(Assert.Single(Directory.GetFiles(Plugins("LogFiles"))));
        Assert.Contains("HV_Logger: 1 of Null", lines);
        Assert.Contains(lines, line => line.Contains("[2]"));
        Assert.Contains("HV_Logger: from another thread", lines);
        // Both replies have the name "inbox", so the second replaces the first in a single file.
        Assert.Equal("second", File.ReadAllText(Assert.Single(Directory.GetFiles(Plugins("Debug_Data")))));
        Assert.Equal("", ProjectManager.Instance.countryUrl);
    }
}
