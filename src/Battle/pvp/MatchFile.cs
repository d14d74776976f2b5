using System.Text.Json;

namespace Kestrova;

/// The data files of matches. One that was downloaded may hold anything: then the shipped copy is read.
static class MatchFile
{
    static readonly JsonSerializerOptions form = new() { IncludeFields = true, AllowTrailingCommas = true, ReadCommentHandling = JsonCommentHandling.Skip };

    public static T? Read<T>(string path) where T : class
    {
        foreach (var text in Utility.GetFileCopies(path))
            try
            {
                if (JsonSerializer.Deserialize<T>(text, form) is { } data)
                    return data;
            }
            catch (JsonException problem)
            {
                Game.Current.Log.Warn($"{path} can't be read: {problem.Message}");
            }
        return null;
    }
}
