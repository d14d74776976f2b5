namespace Brevix;

/// <summary>Finds the enum value with the backend's name, which must match exactly.</summary>
static class EnumName
{
    public static T? Find<T>(string? name) where T : struct, Enum =>
        Enum.TryParse<T>(name, out var value) && value.ToString() == name ? value : null;
}
