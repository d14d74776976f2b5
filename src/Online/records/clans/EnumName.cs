namespace Kestrova;

/// Names that the backend uses as they stand here, to the letter.
static class EnumName
{
    public static T? Find<T>(string? name) where T : struct, Enum =>
        Enum.TryParse<T>(name, out var value) && value.ToString() == name ? value : null;
}
