namespace Brevix;

/// <summary>A member's role in the clan, and what it permits.</summary>
public readonly record struct BXClanRole(string? name, string? description, List<string>? perms, JsonMap? conditions)
{
    internal static BXClanRole Read(JsonMap data) => new(data.GetNullable<string>("name"), data.GetNullable<string>("description"),
        data.HasValue("perms") ? data.GetList<string>("perms") : [], data.Find<JsonMap>("conditions") ?? []);
}
