namespace Kestrova;

/// <summary>A row of a data file. Its fields bear the names that the file uses.</summary>
public class RudidGameData
{
    public string pk = "";

    /// <summary>The table that the row belongs to.</summary>
    public string ModelType = "";

    /// <summary>Tells the rows of a file apart.</summary>
    internal virtual string Key => pk;

    /// <summary>The shipped row that this row replaces.</summary>
    internal RudidGameData? ShippedRow;

    /// <summary>False for "false" in any letter case, an empty text and null; true for all other texts.</summary>
    public static bool AsBool(string? text) => bool.TryParse(text, out var value) ? value : !string.IsNullOrEmpty(text);

    /// <summary>Parses the name of a member, in any letter case. Throws a FormatException for any other text.</summary>
    public static T ParseEnum<T>(string? text) where T : struct, Enum =>
        Enum.TryParse<T>(text, ignoreCase: true, out var value) && Enum.IsDefined(value)
            ? value
            : throw new FormatException($"'{text}' is no {typeof(T).Name}");

    /// <summary>Like <see cref="ParseEnum"/>, but returns the member with the value 0 for null, an empty text and "null".</summary>
    public static T ParseEnumOrDefault<T>(string? text) where T : struct, Enum => IsKey(text) ? ParseEnum<T>(text) : default;

    /// <summary>False for null, an empty text and "null", which data files write where they refer to no record.</summary>
    public static bool IsKey(string? text) => text is not (null or "" or "null");

    public static string[] SkipEmpty(IEnumerable<string?> texts) => [.. texts.OfType<string>().Where(text => text != "")];
}
