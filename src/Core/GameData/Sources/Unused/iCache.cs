namespace Kestrova;

/// <summary>Nothing in the game uses this. Objects that may be lost, in the player's cache folder.</summary>
public sealed class iCache : ISynchronizeProtocol
{
    static string FileOf(string path) => $"{Game.Current.Folders.Player}/cache/{path}";

    public object? GetObject(string path, Type type) => HVJsonHelper.Deserialize(Util.ReadFile(FileOf(path)), type);

    public bool SetObject(object? obj, string path, Type type) =>
        Util.WriteFile(FileOf(path), HVJsonHelper.Serialize(obj), append: false);
}
