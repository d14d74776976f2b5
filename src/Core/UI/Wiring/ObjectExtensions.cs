using System.Security.Cryptography;

namespace Kestrova;

/// <summary>Nothing in the game uses this.</summary>
public static class ObjectExtensions
{
    /// <summary>Stores the object in the storage <paramref name="protocol"/>, unless the same was stored there before. A store that fails is tried again next time.</summary>
    public static void CheckHASHAndUpdateObject(this object? obj, string fileName, Type type, SyncProtocol protocol)
    {
        if (!protocol.isValid || obj is null || HVJsonHelper.Serialize_Bytes(obj) is not { } bytes)
            return;

        var key = protocol.typeName + fileName;
        var digest = Convert.ToBase64String(MD5.HashData(bytes));
        var storedDigest = Prefs.GetText(key);
        Game.Current.Log.Note(digest == storedDigest
            ? $"cache: {fileName} No-Updated "
            : $"cache: cur: {digest}, pre: {storedDigest}, {fileName} Updated ");
        if (digest != storedDigest && protocol.instance.SetObject(obj, fileName, type))
            Prefs.Set(key, digest);
    }
}
