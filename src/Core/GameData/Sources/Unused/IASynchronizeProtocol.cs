namespace Kestrova;

/// <summary>Nothing in the game uses this. An asynchronous storage, such as the web. Each task calls back with the object.</summary>
public interface IASynchronizeProtocol
{
    Steps GetObjectAsync(string path, Type type, Action<object?> callBack);
    Steps SetObjectAsync(string path, object? obj, Type type, Action<object?> callBack);
}
