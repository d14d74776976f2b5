namespace HVPlugins;

/// <summary>The store that all plugins share. It is opened at its first use.</summary>
public static class HVPlayerPref
{
    const string PREF_FILE_NAME = "HVPlayerPref.bin";

    sealed class Opened
    {
        public readonly HVPref Pref =
            new($"{HVEngineManager.GetHVPluginsDataFolderPath()}/{PREF_FILE_NAME}", keepsTypes: true);

        public Opened() => Pref.Save();   // creates the file
    }

    static readonly PerGame<Opened> opened = new();

    static HVPref Pref => opened.Value.Pref;

    public static void CreateInstance() => _ = Pref;

    public static void SetString(string key, string? value) => Pref.SetString(key, value);
    public static void SetInt(string key, int value) => Pref.SetInt(key, value);
    public static void SetBool(string key, bool value) => Pref.SetBool(key, value);
    public static void SetFloat(string key, float value) => Pref.SetFloat(key, value);
    public static void SetDouble(string key, double value) => Pref.SetDouble(key, value);
    public static void SetLong(string key, long value) => Pref.SetLong(key, value);

    public static string? GetString(string key, string? defaultValue) => Pref.GetString(key, defaultValue);
    public static int GetInt(string key, int defaultValue) => Pref.GetInt(key, defaultValue);
    public static bool GetBool(string key, bool defaultValue) => Pref.GetBool(key, defaultValue);
    public static float GetFloat(string key, float defaultValue) => Pref.GetFloat(key, defaultValue);
    public static double GetDouble(string key, double defaultValue) => Pref.GetDouble(key, defaultValue);
    public static long GetLong(string key, long defaultValue) => Pref.GetLong(key, defaultValue);

    public static bool HasKey(string key) => Pref.HasKey(key);
    public static void DeleteKey(string key) => Pref.DeleteKey(key);
    public static void DeleteAll() => Pref.DeleteAll();
    public static void DeleteAllKeyIfContains(string key) => Pref.DeleteAllKeyIfContains(key);
    public static void Save() => Pref.Save();
    public static HVPref.SaveBatch SaveTogether() => Pref.SaveTogether();
}
