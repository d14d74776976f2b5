namespace Engine;

/// <summary>Small values by key that outlive the program, written through at once. An absent key differs from 0.</summary>
public static class Prefs
{
    static PrefStore Store => Game.Current.Prefs;

    public static bool Has(string key) => Store.Get(key) != null;
    public static void Delete(string key) => Store.Set(key, null);
    public static void DeleteAll() => Store.Clear();
    public static IReadOnlyCollection<string> AllKeys => Store.Keys;

    /// <summary>The newest values couldn't be written yet.</summary>
    public static bool HasUnsavedChanges => Store.HasUnsavedChanges;

    public static string GetText(string key, string defaultValue = "") => Store.Get(key) as string ?? defaultValue;
    public static int GetInt(string key, int defaultValue = 0) => Store.Get(key) is int value ? value : defaultValue;
    public static float GetFloat(string key, float defaultValue = 0) =>
        Store.Get(key) is float value ? value : defaultValue;

    public static void Set(string key, string value) => Store.Set(key, value);
    public static void Set(string key, int value) => Store.Set(key, value);
    public static void Set(string key, float value) => Store.Set(key, value);
}
