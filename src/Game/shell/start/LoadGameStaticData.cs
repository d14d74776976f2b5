namespace Kestrova;

/// Reads the documents of the game's catalogue.
public static class LoadGameStaticData
{
    const string DEFAULT_FILE_RESOURCE = "GameData/";

    /// A missing document reads as an empty one.
    public static GenericDTO RetrieveGameStaticData(string fileName)
    {
        if (Utility.GetFileData(DEFAULT_FILE_RESOURCE + fileName) is { } text)
            return new(text);
        Game.Current.Log.Warn($"Could not find file from resources: {DEFAULT_FILE_RESOURCE}{fileName}");
        return new((System.Text.Json.Nodes.JsonNode?)null);
    }
}
