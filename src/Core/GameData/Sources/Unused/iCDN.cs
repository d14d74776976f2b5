namespace Kestrova;

/// <summary>Nothing in the game uses this. Objects as XML in data files that can change without a new build.</summary>
public sealed class iCDN : ISynchronizeProtocol
{
    public object? GetObject(string path, Type type) => XmlForm.TryRead(PluginsManager.GetFileData(path), type);

    public bool SetObject(object? obj, string path, Type type) => false;   // only the service writes them
}
