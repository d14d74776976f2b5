using System.Text;

namespace HVPlugins;

/// A random id made at the first start. Guest accounts hang on it, so it has a file that no reset and no update clears.
static class InstallationId
{
    sealed class Known
    {
        public readonly string Id = SafeFile.Read(FilePath, Read) ?? Make();
    }

    static readonly PerGame<Known> known = new();

    static string FilePath => Path.Combine(Game.Current.Folders.Player, "installation-id");

    public static string Get() => known.Value.Id;

    static string? Read(byte[] file) => Guid.TryParse(Encoding.ASCII.GetString(file), out var id) ? id.ToString("N") : null;

    static string Make()
    {
        var id = Guid.NewGuid().ToString("N");
        try
        {
            for (var copy = 0; copy < 2; copy++)   // the second one is for when the first is damaged
                SafeFile.Write(FilePath, Encoding.ASCII.GetBytes(id), keepBefore: true);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            // An id for this run is better than none: all who have none would share one account.
            Game.Current.Log.Warn($"The installation's id can't be kept: {error.Message}");
        }
        return id;
    }
}
