namespace Brevix;

/// <summary>Rules that the server has for groups.</summary>
public readonly record struct BXGroupConfig(string group_type, string config_type, List<JsonMap> config_data)
{
    internal static BXGroupConfig Read(JsonMap data) =>
        new(data.Get<string>("group_type"), data.Get<string>("config_type"), data.GetList<JsonMap>("config_data"));
}
