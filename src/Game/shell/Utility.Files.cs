namespace Kestrova;

public static partial class Utility
{
    /// The text of a data file ("GameData/Offer.json").
    public static string? GetFileData(string path) => loadLocal(path);

    /// As shipped with the game: a file for this platform wins over the common one.
    public static string? loadLocal(string path)
    {
        var name = path.Split('.')[0];
        return Resources.Text($"HalvernGamesData/game_variable_api_files/cdn_files_android/{name}")
            ?? Resources.Text($"HalvernGamesData/game_variable_api_files/cdn_files/{name}");
    }
}
