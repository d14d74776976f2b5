namespace Kestrova;

/// <summary>Nothing in the game uses this. A storage for objects, each under a path.</summary>
public interface ISynchronizeProtocol
{
    /// <summary>Null when there is nothing at the path.</summary>
    object? GetObject(string path, Type type);

    /// <summary>False when the object wasn't written.</summary>
    bool SetObject(object? obj, string path, Type type);
}
