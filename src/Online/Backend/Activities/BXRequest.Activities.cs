namespace Brevix;

public sealed partial class BXRequest
{
    /// <summary>Adds an activity to post, for the user's own feed or a clan's.</summary>
    internal BXRequest AddActivity(string type, IReadOnlyList<BXActivityRecord.Scopes>? scopes, JsonMap? extra_data) =>
        Add("type", type.ToUpperInvariant())
            .Add("extra_data", extra_data)
            .Add("scopes", scopes is null ? null : string.Join(',', scopes).ToLowerInvariant());
}
