namespace HVPlugins;

/// <summary>What becomes of the plugins' data with a new build, and what a tester may do with it.</summary>
public abstract partial class PluginsManager
{
    const string KEY_BUILD_VERSION = "hv_plugin_build_version";

    /// <summary>Whether another build ran last time. If so, also deletes what that build has downloaded.</summary>
    static bool IsBuildVersionChanged()
    {
        var savedVersion = HVPlayerPref.GetString(KEY_BUILD_VERSION, "-1");
        var current = DeviceInfoManager.GetBuildVersion();
        HVPluginsLogs.LogImportant($"Saved Version: {savedVersion}, Current Version: {current}");
        HVPluginsLogs.LogImportant($"IsBuild Version Changed: {savedVersion != current}");
        if (savedVersion == current)
            return false;

        DeleteHVPluginsData();
        HVPlayerPref.SetString(KEY_BUILD_VERSION, current);
        return true;
    }

    public static void DeleteHVPluginsData()
    {
        HVPlayerPref.SetFloat("local_game_variable_version", 0);
        HVPlayerPref.SetString("HV_PRICING_DATA_VERSION", "0.0.0");
        HVPluginsLogs.CloseFile();   // or this run would go on writing to a file that is gone
        foreach (var name in new[] { "CDN_Files", "News_Feeds_Images", "LogFiles" })
        {
            var folder = $"{GetHVPluginsDataFolderPath()}/{name}";
            if (Util.IsDirectoryExist(folder))
                Util.DeleteDirectory(folder);
        }

        GameVariableAPI.DeleteCopy();
        PluginsCloudPref.DeleteAll();
    }

    /// <summary>Applies a tester's own settings. A build for players lets them switch the log on, and nothing else.</summary>
    public static void ManageHVPluginsDebugger(string? jsonData)
    {
        var testerSettings = HVDebugConfigData.ParseJsonData(jsonData);
        HVPluginsLogs.DebugLogEnabled = testerSettings?.IsLogEnabled ?? Build.IsDevelopment;
        HVPluginsLogs.LogImportant($"Halvern Games Plugins Logger: {HVPluginsLogs.DebugLogEnabled}");
        if (testerSettings is null || !Build.IsDevelopment)
            return;

        testerSettings.SetStagingUrls();
        if (testerSettings.ShouldBackupHVPluginsPrefData())
            HVPluginsLogs.LogImportant($"Plugins Backup End, Backup Copied in path: {BackupHVPluginsData()}");
    }

    /// <summary>Copies the plugins' files to where the tester finds them.</summary>
    static string BackupHVPluginsData()
    {
        var target = AndroidNativeManager.GetExternalStoragePath() + "/HVPluginsBackupData";
        if (Util.IsDirectoryExist(target))
            Util.DeleteDirectory(target);

        Util.CopyDirectory(GetHVPluginsDataFolderPath(), target + "/CSharpData", copySubDirs: true);
        return target;
    }
}
