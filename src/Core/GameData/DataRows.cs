using System.Text.Json;

namespace Kestrova;

/// <summary>
/// Rows of the data files under GameData. A file may have been downloaded and hold anything. The shipped copy supplies the rows that are
/// missing there or can't be read.
/// </summary>
public static class DataRows
{
    static readonly JsonDocumentOptions lenient = new()
    {
        AllowTrailingCommas = true,
        CommentHandling = JsonCommentHandling.Skip,
    };

    /// <summary>Reads the rows of a data file. The list is the whole file, or its member <paramref name="member"/>.</summary>
    public static List<T> Read<T>(string name, string? member = null) where T : RudidGameData
    {
        var path = StaticDataManager.DEFAULT_FILE_RESOURCE + name;
        List<T>? rows = null;
        foreach (var text in Utility.ReadDownloadedAndShipped(path))
        {
            var copy = ParseList(path, text, member) is { } list ? ReadRows<T>(path, list) : [];
            rows = rows is null ? copy : AddMissingRows(rows, copy);
        }

        return rows ?? [];
    }

    /// <summary>
    /// Adds the shipped rows that are missing, each after its shipped predecessor. Sets <see cref="RudidGameData.ShippedRow"/> of the others.
    /// </summary>
    static List<T> AddMissingRows<T>(List<T> rows, List<T> shipped) where T : RudidGameData
    {
        var index = 0;
        foreach (var row in shipped)
        {
            var found = rows.FindIndex(other => other.Key == row.Key);
            if (found < 0)
                rows.Insert(index, row);
            else
            {
                rows[found].ShippedRow = row;
                index = found;
            }

            index++;
        }

        return rows;
    }

    static JsonElement? ParseList(string path, string text, string? member)
    {
        if (string.IsNullOrWhiteSpace(text))
            return null;

        try
        {
            var root = JsonDocument.Parse(text, lenient).RootElement;
            var list = member is null ? root : root.GetProperty(member);
            if (list.ValueKind == JsonValueKind.Array)
                return list;

            Game.Current.Log.Error($"{path} holds no list");
        }
        catch (Exception error) when (error is JsonException or KeyNotFoundException or InvalidOperationException)
        {
            Game.Current.Log.Error($"{path} can't be read: {error.Message}");
        }

        return null;
    }

    static List<T> ReadRows<T>(string path, JsonElement list) where T : RudidGameData
    {
        var reader = new RowReader();
        var rows = new List<T>(list.GetArrayLength());
        foreach (var element in list.EnumerateArray())
            try
            {
                rows.Add((T)reader.Read(element, typeof(T)));
            }
            catch (Exception error) when (error is FormatException or InvalidOperationException)   // the latter when a text holds half a surrogate pair
            {
                Game.Current.Log.Error($"A row of {path} is left out: {error.Message}");
            }

        return rows;
    }
}
