using System.Text.Json.Serialization;

namespace HVPlugins.InboxSystem;

/// The service's answer. The last good one is kept.
public sealed class ServerResponseData
{
    /// The game looks at each of them often.
    const int MostRewards = 200;

    [JsonPropertyName("status")] public string? Status { get; set; }

    /// "create_ts", "expire_ts" or "priority"; else they stay in the service's order.
    [JsonPropertyName("sortBy")] public string? SortByKey { get; set; }

    [JsonPropertyName("rewardVersion")] public string? RewardVersion { get; set; }
    [JsonPropertyName("serverTime")] public long ServerTime { get; set; }
    [JsonPropertyName("rewardResponseList")] public List<Reward> RewardsList { get; set => field = value ?? []; } = [];

    [JsonIgnore] public bool IsSuccess => Status?.ToLowerInvariant() == "ok";

    /// Its list loses what has run out and what the player is done with, and comes into its order.
    public ServerResponseData WithoutOld()
    {
        using var _ = HVPlayerPref.SaveTogether();
        RewardsList.RemoveAll(reward => reward is null);   // services send such things
        RewardsList.ForEach(reward => reward.IsLocal = false);
        RewardsList.FindAll(reward => reward.IsExpired).ForEach(reward => reward.Expire());
        var rest = RewardsList.Where(reward => !reward.IsExpired && !reward.IsDeleted()).Take(MostRewards);
        RewardsList = [.. SortByKey?.ToLowerInvariant() switch
        {
            "create_ts" => rest.OrderBy(reward => reward.CreatedTimeStamp),
            "expire_ts" => rest.OrderBy(reward => reward.ExpiredTimeStamp),
            "priority" => rest.OrderBy(reward => reward.Priority),
            _ => rest,
        }];
        return this;
    }
}
