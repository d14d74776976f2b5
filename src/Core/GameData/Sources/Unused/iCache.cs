namespace Kestrova;

/// <summary>Nothing in the game uses this. Stores objects that may be lost as JSON files in the player's cache folder.</summary>
public sealed class iCache : ISynchronizeProtocol
{
    static string FileOf(string path) => $"{Game.Current.Folders.Player}/cache/{path}";

    public object? GetObject(string path, Type type) => HVJsonHelper.Deserialize(Util.ReadFile(FileOf(path)), type);

    public bool SetObject(object? obj, string path, Type type) =>
        Util.WriteFile(FileOf(path), HVJsonHelper.Serialize(obj), append: false);
}
