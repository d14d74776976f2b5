using System.Security.Cryptography;

namespace Kestrova;

public static class ObjectExtensions
{
    /// Stores the object unless it is what was stored there before. A store that fails is tried again next time.
    public static void CheckHASHAndUpdateObject(this object? obj, string fileName, ISynchronizeProtocol protocol)
    {
        if (obj is null || HVJsonHelper.Serialize_Bytes(obj) is not { } bytes)
            return;
        var (key, digest) = (protocol.GetType().Name + fileName, Convert.ToBase64String(MD5.HashData(bytes)));
        var isNew = digest != Prefs.GetText(key);
        Game.Current.Log.Note($"cache: {fileName} {(isNew ? "Updated" : "No-Updated")}");
        if (isNew && protocol.SetObject(obj, fileName, obj.GetType()))
            Prefs.Set(key, digest);
    }
}
