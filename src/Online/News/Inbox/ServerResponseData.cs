using System.Text.Json.Serialization;

namespace HVPlugins.InboxSystem;

/// <summary>The service's reply. The last good one is saved.</summary>
public sealed class ServerResponseData
{
    /// <summary>Limits the list, since the game often searches all of it.</summary>
    const int MaxRewards = 200;

    [JsonPropertyName("status")] public string? Status { get; set; }

    /// <summary>"create_ts", "expire_ts" or "priority"; anything else keeps the service's order.</summary>
    [JsonPropertyName("sortBy")] public string? SortByKey { get; set; }

    [JsonPropertyName("rewardVersion")] public string? RewardVersion { get; set; }
    [JsonPropertyName("serverTime")] public long ServerTime { get; set; }
    [JsonPropertyName("rewardResponseList")] public List<Reward> RewardsList { get; set => field = value ?? []; } = [];

    [JsonIgnore] public bool IsSuccess => Status?.ToLowerInvariant() == "ok";

    /// <summary>Removes expired and deleted entries from the list, and sorts it.</summary>
    public ServerResponseData RemoveOldAndSort()
    {
        using var _ = HVPlayerPref.SaveTogether();
        RewardsList.RemoveAll(reward => reward is null);   // some services send null
        RewardsList.ForEach(reward => reward.IsLocal = false);
        RewardsList.FindAll(reward => reward.IsExpired).ForEach(reward => reward.MarkAsExpired());
        var validRewards = RewardsList.Where(reward => !reward.IsExpired && !reward.IsDeleted()).Take(MaxRewards);
        RewardsList = [.. SortByKey?.ToLowerInvariant() switch
        {
            "create_ts" => validRewards.OrderBy(reward => reward.CreatedTimeStamp),
            "expire_ts" => validRewards.OrderBy(reward => reward.ExpiredTimeStamp),
            "priority" => validRewards.OrderBy(reward => reward.Priority),
            _ => validRewards,
        }];
        return this;
    }
}
