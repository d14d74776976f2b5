namespace Kestrova;

/// <summary>Nothing in the game uses this. Stores objects as XML files in the player's folder.</summary>
public sealed class iDocument : ISynchronizeProtocol
{
    static string FileOf(string path) => $"{Game.Current.Folders.Player}/{path}";

    public object? GetObject(string path, Type type) => XmlForm.TryRead(Util.ReadFile(FileOf(path)), type);

    public bool SetObject(object? obj, string path, Type type) =>
        Util.WriteFile(FileOf(path), XmlForm.Write(obj, type), append: false);
}
