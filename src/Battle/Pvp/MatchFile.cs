using System.Text.Json;

namespace Kestrova;

/// <summary>The data files of matches. A downloaded copy that can't be read gives way to the shipped one.</summary>
static class MatchFile
{
    static readonly JsonSerializerOptions options = new() { IncludeFields = true, AllowTrailingCommas = true, ReadCommentHandling = JsonCommentHandling.Skip };

    public static T? Read<T>(string path) where T : class
    {
        foreach (var text in Utility.ReadDownloadedAndShipped(path))
            try
            {
                if (JsonSerializer.Deserialize<T>(text, options) is { } data)
                    return data;
            }
            catch (JsonException problem)
            {
                Game.Current.Log.Warn($"{path} can't be read: {problem.Message}");
            }

        return null;
    }
}
