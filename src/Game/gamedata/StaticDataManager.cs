namespace Kestrova;

/// The catalogue: everything that designers set down about the game.
public static class StaticDataManager
{
    sealed class Tables
    {
        public readonly List<LanguageBibleStaticData> Languages = [];
    }

    static readonly PerGame<Tables> tables = new();

    internal static List<LanguageBibleStaticData> Languages => tables.Value.Languages;

    /// Fills the catalogue anew from its documents.
    public static void InitFromGenericDTO(IEnumerable<GenericDTO> documents)
    {
        Languages.Clear();
        foreach (var entry in documents.SelectMany(d => d.GetChildsAsDictionary().Values).SelectMany(list => list.AsArray))
            if (entry["model"].AsString == "static_game_data.localizationbible")
                Languages.Add(new()
                {
                    pk = entry["pk"].AsString ?? "",
                    displayName = entry["fields"]["display_name"].AsString ?? "",
                });
    }

    /// The shop's parameters that change without a new version of the game.
    public static void LoadLiteVersionFile() { }
}
