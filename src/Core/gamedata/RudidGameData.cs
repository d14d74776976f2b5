namespace Kestrova;

/// A row of a data file. Its fields bear the names that the file uses.
public class RudidGameData
{
    public string pk = "";

    /// The table that the row belongs to.
    public string ModelType = "";

    /// Tells the rows of a file apart.
    internal virtual string Key => pk;

    /// The shipped row that this row replaces.
    internal RudidGameData? Shipped;

    /// Any text but "false" is true.
    public static bool AsBool(string? text) => bool.TryParse(text, out var value) ? value : !string.IsNullOrEmpty(text);

    /// The member that a text names in any letter case. Another text is an error in the data.
    public static T Named<T>(string? text) where T : struct, Enum =>
        Enum.TryParse<T>(text, ignoreCase: true, out var value) && Enum.IsDefined(value)
            ? value
            : throw new FormatException($"'{text}' is no {typeof(T).Name}");

    /// None for an empty text or "null".
    public static T NamedOrNone<T>(string? text) where T : struct, Enum => IsKey(text) ? Named<T>(text) : default;

    /// A reference that was left open reads as "" or "null".
    public static bool IsKey(string? text) => text is not (null or "" or "null");

    public static string[] Filled(IEnumerable<string?> texts) => [.. texts.OfType<string>().Where(text => text != "")];
}
