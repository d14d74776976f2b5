namespace Kestrova;

/// Nothing in the game uses this. A storage that objects are read from and written to. Scenes name the class of the one they use.
public interface ISynchronizeProtocol
{
    /// Null when there is nothing at the path.
    object? GetObject(string path, Type type);

    /// False when the object wasn't written.
    bool SetObject(object? obj, string path, Type type);
}
