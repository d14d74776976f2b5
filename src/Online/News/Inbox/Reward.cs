using System.Text.Json.Serialization;

namespace HVPlugins.InboxSystem;

/// <summary>
/// An entry of the inbox: a reward or a message, from the service or from the game itself. Times are milliseconds since 1970 in
/// UTC.
/// </summary>
public sealed partial class Reward
{
    [JsonPropertyName("rwd_id")] public long RewardId { get; set; }

    /// <summary>Here and in the description, "[br]" begins a new line.</summary>
    [JsonPropertyName("rwd_name")] public string RewardName { get; set => field = AddLineBreaks(value); } = "";

    [JsonPropertyName("description")] public string Description { get; set => field = AddLineBreaks(value); } = "";

    /// <summary>In the format of Utility.GetRewardData.</summary>
    [JsonPropertyName("rwd_data")] public string RewardData { get; set => field = value ?? ""; } = "";

    /// <summary>The sender's name.</summary>
    [JsonPropertyName("npc")] public string NpcName { get; set => field = value ?? ""; } = "";

    /// <summary>The name of a shipped picture, like <see cref="NpcImgName"/>.</summary>
    [JsonPropertyName("rwd_img")] public string RewardImgName { get; set => field = value ?? ""; } = "";

    [JsonPropertyName("rwd_icon")] public string NpcImgName { get; set => field = value ?? ""; } = "";
    [JsonPropertyName("rwd_img_url")] public string RewardImgUrl { get; set => field = value ?? ""; } = "";
    [JsonPropertyName("npc_icon_url")] public string NpcIconUrl { get; set => field = value ?? ""; } = "";

    [JsonPropertyName("create_ts")] public long CreatedTimeStamp { get; set; } = -1;
    [JsonPropertyName("expire_ts")] public long ExpiredTimeStamp { get; set; } = -1;
    [JsonPropertyName("priority")] public int Priority { get; set; }

    /// <summary>The game itself has made the entry.</summary>
    [JsonPropertyName("isLocal")] public bool IsLocal { get; set; }

    /// <summary>The key that the game's code gave its entry, such as the pk of a prize. Has nothing to do with the device.</summary>
    [JsonPropertyName("uniqueIdForDev")] public string? UniqueIdForDev { get; set; }

    [JsonIgnore] public RewardPicture Image => field ??= new(RewardImgUrl);
    [JsonIgnore] public RewardPicture NpcIcon => field ??= new(NpcIconUrl);

    static string AddLineBreaks(string? text) => text?.Replace("[br]", "\n") ?? "";

    /// <summary>Only the game's own entries can last for ever.</summary>
    [JsonIgnore] public bool NeverExpires => IsLocal && ExpiredTimeStamp < 0;

    [JsonIgnore] public long RemainingTime => ExpiredTimeStamp - Inbox.GetCurrentTimeMills();
    [JsonIgnore] public bool IsExpired => !NeverExpires && RemainingTime < 0;

    /// <summary>True if the player can have the entry now.</summary>
    [JsonIgnore] public bool IsActive =>
        !IsExpired && !IsRewardCollected() && (IsLocal || CreatedTimeStamp < Inbox.GetCurrentTimeMills());

    /// <summary>Downloads the pictures; <paramref name="shouldAssignImages"/> also loads them into memory.</summary>
    public void DownloadImages(bool shouldAssignImages)
    {
        Image.Download(shouldAssignImages);
        NpcIcon.Download(shouldAssignImages);
    }

    public void DestroyTextures()
    {
        Image.Drop();
        NpcIcon.Drop();
    }

    public void RemoveTextureFromLocalStorage()
    {
        Image.Delete();
        NpcIcon.Delete();
    }

    public override string ToString() => HVJsonHelper.Serialize(this) ?? "";
}
