using System.Text.Json.Serialization;

namespace HVPlugins.Pricing;

/// <summary>A table of prices. Players belong to groups, which may have prices of their own; "0" is everybody's.</summary>
public sealed class PricingItemCollection
{
    const string DefaultGroupId = "0";

    /// <summary>The player's groups. If several have a price for an item, the first one counts.</summary>
    [JsonPropertyName("userCohortIds")] public List<int> UserCohortIds { get; set => field = value ?? []; } = [];

    [JsonPropertyName("serverItemVersion")] public double PricingListVersion { get; set; }
    [JsonPropertyName("error")] public bool IsError { get; set; }

    /// <summary>The table has only what has changed, and must be merged with the local one.</summary>
    [JsonPropertyName("shouldMergeWithLocalData")] public bool ShouldMergeWithLocalData { get; set; }

    /// <summary>By item name, then by group.</summary>
    [JsonPropertyName("items")] public Dictionary<string, Dictionary<string, PricingItem?>?>? Items { get; set; }

    [JsonIgnore] public bool IsValid => !IsError && Items != null;

    public static PricingItemCollection? ParseFromJsonString(string? text) => HVJsonHelper.Deserialize<PricingItemCollection>(text);

    public string? ToJsonString() => HVJsonHelper.Serialize(this, HVJsonHelper.ignoreNullAndDefaultSettings);

    public PricingItem? GetItem(string? itemName)
    {
        if (string.IsNullOrEmpty(itemName) || Items?.GetValueOrDefault(itemName) is not { } groups)
        {
            HVPluginsLogs.Log($"PricingItemCollection->>GetItem->>item not exist in pricing data list: {itemName}");
            return null;
        }

        var item = UserCohortIds.Where(id => id != 0).Select(id => groups.GetValueOrDefault($"{id}")).FirstOrDefault(candidate => candidate != null)
            ?? groups.GetValueOrDefault(DefaultGroupId);
        item?.Name = itemName;
        return item;
    }

    /// <summary>Adds the other table's items. An item is replaced as a whole.</summary>
    public PricingItemCollection Merge(PricingItemCollection? other)
    {
        if (other is null)
            return this;

        PricingListVersion = other.PricingListVersion;
        IsError = other.IsError;
        UserCohortIds = other.UserCohortIds;
        foreach (var (name, groups) in other.Items ?? [])
        {
            Items ??= [];
            Items[name] = groups;
        }

        return this;
    }
}
