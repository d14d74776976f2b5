using System.Text.Json;

namespace Kestrova;

/// Rows of the data files under GameData. A file may have been downloaded: one that doesn't read gives way to the
/// shipped copy, and a row that doesn't read is left out.
public static class DataRows
{
    static readonly JsonDocumentOptions lenient = new()
    {
        AllowTrailingCommas = true,
        CommentHandling = JsonCommentHandling.Skip,
    };

    /// The rows stand in a list, or in the list that is the file's member of that name.
    public static List<T> Read<T>(string name, string? member = null) where T : RudidGameData
    {
        var path = StaticDataManager.DEFAULT_FILE_RESOURCE + name;
        var text = Utility.GetFileData(path);
        var list = List(path, text, member);
        if (list is null && Utility.loadLocal(path) is var shipped && shipped != text)
            list = List(path, shipped, member);
        return list is { } rows ? Rows<T>(path, rows) : [];
    }

    static JsonElement? List(string path, string? text, string? member)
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

    static List<T> Rows<T>(string path, JsonElement list) where T : RudidGameData
    {
        var reader = new RowReader();
        var rows = new List<T>(list.GetArrayLength());
        foreach (var element in list.EnumerateArray())
            try
            {
                rows.Add((T)reader.Read(element, typeof(T)));
            }
            catch (FormatException error)
            {
                Game.Current.Log.Error($"A row of {path} is left out: {error.Message}");
            }
        return rows;
    }
}
