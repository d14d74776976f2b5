namespace Kestrova;

/// <summary>Typed access to preferences, and whether this device holds progress.</summary>
public static partial class PersistentDataManager
{
    const string LoadedBeforeKey = "game_loaded_before";
    const string FacebookCompareLockKey = "isRudidFBCompareLocked";

    public static bool HasKey(string key) => Prefs.Has(key);
    public static bool GetBool(string key) => Prefs.GetInt(key) == 1;
    public static int GetInt(string key) => Prefs.GetInt(key);
    public static float GetFloat(string key) => Prefs.GetFloat(key);
    public static string GetString(string key) => Prefs.GetText(key);

    /// <summary>False with the default when there is no such preference, or none of that type.</summary>
    public static bool GetData<T>(string key, out T value, T defaultValue)
    {
        var found = HasKey(key) ? Read(key, typeof(T)) : null;
        value = found is T typedValue ? typedValue : defaultValue;
        return found != null;
    }

    static object? Read(string key, Type type)
    {
        if (type == typeof(int))
            return GetInt(key);

        if (type == typeof(float))
            return GetFloat(key);

        if (type == typeof(string))
            return GetString(key);

        return type == typeof(bool) ? GetBool(key) : null;
    }

    /// <summary>Saves an int, a float, a string or a bool. Does nothing for other types.</summary>
    public static void SetData<T>(string key, T value)
    {
        if (value is int number)
            Prefs.Set(key, number);
        else if (value is float fraction)
            Prefs.Set(key, fraction);
        else if (value is string text)
            Prefs.Set(key, text);
        else if (value is bool flag)
            Prefs.Set(key, flag ? 1 : 0);
    }

    public static bool HaveLocalUserData(string userId) => HaveLocalUserDataAuthed(userId) || HaveLocalUserDataUnAuthed();
    public static bool HaveLocalUserDataAuthed(string userId) => HasKey(SaveKey + userId) || HasKey(LoadedBeforeKey);
    public static bool HaveLocalUserDataUnAuthed() => HasKey(SaveKey);

    /// <summary>Marks this device as one that has had progress, for <see cref="HaveLocalUserDataAuthed"/>. Loads nothing.</summary>
    public static void SetGameLoaded() => Prefs.Set(LoadedBeforeKey, 0);

    // Locked while the player has yet to choose between the progress of this device and that of their account. Nothing calls these.
    public static void SetFacebookCompareLock() => Prefs.Set(FacebookCompareLockKey, 1);
    public static void ReleaseFacebookCompareLock() => Prefs.Delete(FacebookCompareLockKey);
    public static bool IsFacebookCompareLockExist() => GetBool(FacebookCompareLockKey);
}
