namespace HVPlugins;

using JsonObject = Dictionary<string, object?>;

/// <summary>
/// The configurations on this device: the newest one that the service sent, and the one shipped with the game. The first is encrypted with
/// <see cref="CryptoUtil"/>, as the service sends it. The shipped one may be plain text, so that designers can edit it.
/// </summary>
public static partial class GameVariableAPI
{
    const string ShippedPathPrefix = "HalvernGamesData/game_variable_api_files/game_variable_";

    static string CopyPath => HVEngineManager.GetHVPluginsDataFolderPath() + "/GameVariable_JSON.bin";

    static float LocalVersion
    {
        get => HVPlayerPref.GetFloat("local_game_variable_version", 0);
        set => HVPlayerPref.SetFloat("local_game_variable_version", value);
    }

    /// <summary>The group of players that the service has put this device in.</summary>
    static int LocalCohort
    {
        get => Math.Max(0, HVPlayerPref.GetInt("local_cohort_id", 0));
        set
        {
            if (value != LocalCohort)
                HVPlayerPref.SetInt("local_cohort_id", value);
        }
    }

    /// <summary>The newest configuration that the service sent; without one, the configuration shipped with the game.</summary>
    static JsonObject? GetLocalJsonData() => GetLocalUpdatedData() ?? GetLocalDefaultData();

    /// <summary>The newest configuration that the service sent.</summary>
    static JsonObject? GetLocalUpdatedData() => DecryptJson(Util.ReadFile(CopyPath), "GVLocalUpdatedData");

    /// <summary>The configuration shipped with the game. Its GAME_VERSION is this build's, unless the file sets one.</summary>
    static JsonObject? GetLocalDefaultData()
    {
        var text = Util.ReadFileFromResourceFolder(ShippedPathPrefix + PlatformFolder);
        var shipped = ParseJson(text?.StartsWith('{') == true ? text : CryptoUtil.DecryptData(text), "GVDefaultData");
        (shipped?.GetValueOrDefault("gameVariables") as JsonObject)?.TryAdd("GAME_VERSION", DeviceInfoManager.GetBuildVersion());
        return shipped;
    }

    /// <summary>Deletes the newest configuration that the service sent.</summary>
    internal static void DeleteCopy() => Util.DeleteFile(CopyPath);

    static bool SaveCopy(JsonObject json) =>
        CryptoUtil.EncryptData(HVJsonHelper.Serialize(json)) is { Length: > 0 } encrypted && Util.WriteFile(CopyPath, encrypted, append: false);

    static JsonObject? DecryptJson(string? encrypted, string name) => ParseJson(CryptoUtil.DecryptData(encrypted), name);

    /// <summary>Reads the text. The plugins' log keeps it under <paramref name="name"/>.</summary>
    static JsonObject? ParseJson(string? json, string name)
    {
        if (!string.IsNullOrEmpty(json))
            HVPluginsLogs.SaveServerResponse(name, json);

        return HVJsonHelper.Deserialize<JsonObject>(json) is { Count: > 0 } configuration ? configuration : null;
    }

    static string PlatformFolder => DeviceInfoManager.GetPlatform() switch
    {
        Plateform.IOS => "ios",
        Plateform.Amazon => "amazon",
        _ => "android",
    };
}
