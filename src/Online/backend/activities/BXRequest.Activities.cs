namespace Brevix;

public sealed partial class BXRequest
{
    /// What is told in a feed, be it the user's own or his clan's.
    internal BXRequest AddActivity(string type, IReadOnlyList<BXActivityRecord.Scopes>? scopes, JsonMap? extra_data) =>
        Add("type", type.ToUpperInvariant())
            .Add("extra_data", extra_data)
            .Add("scopes", scopes is null ? null : string.Join(',', scopes).ToLowerInvariant());
}
