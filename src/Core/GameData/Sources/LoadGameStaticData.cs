namespace Kestrova;

/// <summary>Reads the documents of the game's catalogue.</summary>
public static class LoadGameStaticData
{
    /// <summary>Reads the JSON documents of this name: the shipped one and then a downloaded one, whose entries replace the shipped ones. Empty when there is none.</summary>
    public static List<GenericDTO> RetrieveGameStaticData(string fileName)
    {
        var path = StaticDataManager.DEFAULT_FILE_RESOURCE + fileName;
        var copies = Utility.ReadDownloadedAndShipped(path).Select(text => new GenericDTO(text)).Reverse().ToList();
        if (copies.Count == 0)
            Game.Current.Log.Warn($"Could not find file from resources: {path}");

        return copies;
    }
}
