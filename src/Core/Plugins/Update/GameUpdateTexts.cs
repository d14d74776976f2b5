namespace HVPlugins;

/// <summary>
/// The texts of an update's offer: a table with a row for each key and a column for each language, fetched anew only
/// when the server has another version.
/// </summary>
sealed class GameUpdateTexts(string address)
{
    const string KEY_VERSION = "hv_force_update_localization_file_md5";
    const string Header = "Key";

    readonly Dictionary<string, string[]> rows = [];

    static string FilePath => HVEngineManager.GetHVPluginsDataFolderPath() + "/ForceUpdateData/LocalizationFile.txt";

    /// <summary>Whether the newest file of texts is on this machine; also true if the offer has no such file.</summary>
    public bool IsFileAvailable { get; private set; } = address.Length == 0;

    public Steps Fetch()
    {
        if (IsFileAvailable)
            yield break;

        IsFileAvailable = Util.IsFileExist(FilePath);
        var isChanged = true;
        if (IsFileAvailable)
            yield return Run(NetworkUtil.IsFileChangeOnServer(address, Prefs.GetText(KEY_VERSION), result => isChanged = result));

        if (isChanged)
            yield return Run(NetworkUtil.DownloadFile(address, Save, "GameUpdateTexts.Fetch()->>"));

        foreach (var row in CSVReader.ReadCSV(Util.ReadFile(FilePath) ?? "", ','))
            if (row[0].Length > 0)
                rows[row[0]] = row;
    }

    static Wait Run(Steps steps) => Wait.Until(HVEngineManager.taskHost.StartTask(steps));

    void Save(string? text, string? version, bool isDone)
    {
        IsFileAvailable = isDone && Util.WriteFile(FilePath, text, append: false);
        if (IsFileAvailable)
            Prefs.Set(KEY_VERSION, version!);
    }

    /// <summary>The text in the language of the player's system; null when there is none.</summary>
    public string? Find(string key)
    {
        var language = LanguageInfo.ReadAll().Values.FirstOrDefault(info => info.Code == Game.Current.SystemLanguage)?.Name;
        var column = Array.IndexOf(rows.GetValueOrDefault(Header, []), language);
        if (column > 0 && rows.GetValueOrDefault(key)?.ElementAtOrDefault(column) is { Length: > 0 } text)
            return text;

        HVPluginsLogs.LogImportant($"HVGameUpdateManager.GetLocalizedValueForKey()->>No text for {key} in {language}");
        return null;
    }
}
