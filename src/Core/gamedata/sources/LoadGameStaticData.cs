namespace Kestrova;

/// Reads the documents of the game's catalogue.
public static class LoadGameStaticData
{
    /// A downloaded document that is no JSON gives way to the shipped one. A missing document reads as an empty one.
    public static GenericDTO RetrieveGameStaticData(string fileName)
    {
        var path = StaticDataManager.DEFAULT_FILE_RESOURCE + fileName;
        if (Utility.GetFileData(path) is not { } text)
        {
            Game.Current.Log.Warn($"Could not find file from resources: {path}");
            return new("{}");
        }
        var document = new GenericDTO(text);
        return document.AsString is null && Utility.loadLocal(path) is { } shipped && shipped != text ? new(shipped) : document;
    }
}
