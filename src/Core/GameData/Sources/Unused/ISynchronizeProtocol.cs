namespace Kestrova;

/// <summary>Nothing in the game uses this. A storage that objects are read from and written to. Scenes name the class of the one they use.</summary>
public interface ISynchronizeProtocol
{
    /// <summary>Null when there is nothing at the path.</summary>
    object? GetObject(string path, Type type);

    /// <summary>False when the object wasn't written.</summary>
    bool SetObject(object? obj, string path, Type type);
}
