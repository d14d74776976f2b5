using System.Security.Cryptography;

namespace Kestrova;

/// Nothing in the game uses this.
public static class ObjectExtensions
{
    /// Stores the object unless it is what was stored there before. A store that fails is tried again next time.
    public static void CheckHASHAndUpdateObject(this object? obj, string fileName, Type type, SyncProtocol protocol)
    {
        if (!protocol.isValid || obj is null || HVJsonHelper.Serialize_Bytes(obj) is not { } bytes)
            return;
        var (key, digest) = (protocol.typeName + fileName, Convert.ToBase64String(MD5.HashData(bytes)));
        var stored = Prefs.GetText(key);
        Game.Current.Log.Note(digest == stored
            ? $"cache: {fileName} No-Updated "
            : $"cache: cur: {digest}, pre: {stored}, {fileName} Updated ");
        if (digest != stored && protocol.instance.SetObject(obj, fileName, type))
            Prefs.Set(key, digest);
    }
}
