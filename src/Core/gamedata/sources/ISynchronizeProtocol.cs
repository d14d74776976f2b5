namespace Kestrova;

/// A place that objects are read from and written to. Scenes name the class of the one they use.
public interface ISynchronizeProtocol
{
    /// None when there is nothing at the path.
    object? GetObject(string path, Type type);

    /// False when the object isn't there now.
    bool SetObject(object? obj, string path, Type type);
}
