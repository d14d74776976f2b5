namespace HVPlugins;

/// <summary>Which build players should have, who is offered it, and what the offer looks like.</summary>
public sealed class GameUpdateConfigData
{
    public const string KEY_SKIP_VERSION = "forceUpdateSkipVersion";

    public string? CurrentBuildVersion = DeviceInfoManager.GetBuildVersion();
    public string? NewVersion = "";
    public string? AppStoreUrlAndroid;
    public string? AppStoreUrlIOS;
    public string? AppStoreUrlAmazon;
    public string? LocalizationFileUrl;

    /// <summary>The check for updates is switched on.</summary>
    public bool IsSDKEnable;

    /// <summary>The game can't be played without the update.</summary>
    public bool IsForceUpdate;

    /// <summary>The update is to be offered to this player. The check for updates sets this.</summary>
    public bool IsVersionChanged;

    /// <summary>Names of countries; none means all.</summary>
    public List<string> EligibleCountry { get; set => field = value ?? field; } = [];
    public List<string> ExcludedVersions { get; set => field = value ?? field; } = [];

    /// <summary>Addresses of pictures by name.</summary>
    public Dictionary<string, string> Images { get; set => field = value ?? field; } = [];

    GameUpdateTexts? texts;

    /// <summary>A text that can't be read gives a configuration without an offer.</summary>
    public static GameUpdateConfigData Parse(string? json) =>
        HVJsonHelper.Deserialize<GameUpdateConfigData>(json) ?? new();

    public override string ToString() => HVJsonHelper.Serialize(this) ?? "";

    internal string AppStoreUrl => DeviceInfoManager.GetPlatform() switch
    {
        Plateform.Android => AppStoreUrlAndroid,
        Plateform.IOS => AppStoreUrlIOS,
        Plateform.Amazon => AppStoreUrlAmazon,
        _ => null,
    } ?? "";

    /// <summary>Whether to offer the update to this player. An older version than the installed one counts, too: that takes a bad build back.</summary>
    public bool CheckForVersionChanged()
    {
        if (AppStoreUrl.Length == 0)
        {
            HVPluginsLogs.LogImportant("GameUpdateConfigData.GameUpdateConfigData()>>"
                + "Force Update will not work as AppStore Urls are not assigned or have problem");
            return false;
        }

        HVPluginsLogs.LogImportant("HVGameUpdateManager.CheckForVersionChanged()->>"
            + $"CurrentVersion: {CurrentBuildVersion}, NewBuildVersion: {NewVersion}");
        return IsSDKEnable && !string.IsNullOrEmpty(NewVersion)
            && !IsSame(NewVersion, CurrentBuildVersion) && !IsSame(NewVersion, SkippedVersion)
            && !ExcludedVersions.Exists(version => IsSame(version, CurrentBuildVersion))
            && (EligibleCountry.Count == 0 || EligibleCountry.Exists(name => IsSame(name, HVCountryUtil.GetCountry())));
    }

    static string SkippedVersion => HVGameUpdateManager.GetSkipUpdateState();

    static bool IsSame(string? a, string? b) => string.Equals(a, b, StringComparison.OrdinalIgnoreCase);

    public void SetSkipUpdateValue(bool value) => HVPlayerPref.SetString(KEY_SKIP_VERSION, value ? NewVersion : "");

    /// <summary>Fetches the offer's texts and pictures; without them there is no offer.</summary>
    internal Steps CheckForGameUpdate(Action<GameUpdateConfigData> callback)
    {
        texts = new(LocalizationFileUrl ?? "");
        yield return Wait.Until(HVEngineManager.taskHost.StartTask(texts.Fetch()));
        var pictureCount = -1;   // until all downloads have ended
        HVImageUtil.DownloadImagesFromUrl(Images.Values, count => pictureCount = count);
        while (pictureCount < 0)
            yield return Wait.NextFrame;

        HVPluginsLogs.Log($"GameUpdateConfigData.CheckForGameUpdate()->>isLocalizationFileDownloaded: {texts.IsFileAvailable}, "
            + $"IsImagesDownload: {pictureCount == Images.Count}");
        IsVersionChanged = texts.IsFileAvailable && pictureCount == Images.Count && CheckForVersionChanged();
        callback(this);
    }

    /// <summary>A text of the offer in the system's language.</summary>
    public string GetLocalizedValueForKey(string key, string defaultValue) => texts?.Find(key) ?? defaultValue;

    /// <summary>Null when there is no such picture, or it hasn't been fetched.</summary>
    public Picture? GetImage(string imageName, bool shouldCompress = true) => Images.TryGetValue(imageName, out var address)
        ? HVImageUtil.GetImageFromUrl(address, highQuality: false, shouldCompress)
        : null;

    public Picture? GetImage() => Images.Keys.FirstOrDefault() is { } first ? GetImage(first) : null;
}
