using System.Text.Json.Serialization;

namespace HVPlugins.InboxSystem;

/// <summary>The request to the inbox service. The version tells it which rewards the game has.</summary>
public sealed class ServerRequestData(string? rewardVersion = null)
{
    [JsonPropertyName("unique_id")] public string DeviceId => DeviceInfoManager.GetDeviceUniqueIdentifier();
    [JsonPropertyName("game_id")] public string GameId => ProjectManager.Instance.GameId;
    [JsonPropertyName("version")] public string Version => DeviceInfoManager.GetBuildVersion();
    [JsonPropertyName("lan")] public string? Language => DeviceInfoManager.language is { Length: > 0 } language ? language : null;
    [JsonPropertyName("rewardVersion")] public string RewardVersion => string.IsNullOrEmpty(rewardVersion) ? "0.0" : rewardVersion;

    public string ToJsonString() => HVJsonHelper.Serialize(this) ?? "";
}
