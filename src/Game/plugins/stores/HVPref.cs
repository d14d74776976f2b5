using System.Globalization;

namespace HVPlugins;

/// Values under text keys in a file of their own. Each keeps the kind it was written with, and each change is on disk
/// when the call returns. Reading never fails.
public sealed class HVPref
{
    static readonly CultureInfo plain = CultureInfo.InvariantCulture;

    readonly string path;
    readonly Dictionary<string, object?> values;

    public HVPref(string filePath)
    {
        path = filePath;
        values = SafeFile.Read(path, FromFile) ?? [];
    }

    public IReadOnlyDictionary<string, object?> GetDictionary => values;

    public void SetString(string key, string? value) => Put(key, value);
    public void SetInt(string key, int value) => Put(key, value);
    public void SetBool(string key, bool value) => Put(key, value);
    public void SetFloat(string key, float value) => Put(key, value);
    public void SetDouble(string key, double value) => Put(key, value);
    public void SetLong(string key, long value) => Put(key, value);

    public string? GetString(string key, string? defValue) => Get(key, defValue, v => Convert.ToString(v, plain));
    public int GetInt(string key, int defValue) => Get(key, defValue, v => Convert.ToInt32(v, plain));
    public bool GetBool(string key, bool defValue) => Get(key, defValue, v => Convert.ToBoolean(v, plain));
    public double GetDouble(string key, double defValue) => Get(key, defValue, v => Convert.ToDouble(v, plain));

    /// Only what was written as a float, or as a long, is one.
    public float GetFloat(string key, float defValue) => Get(key, defValue, v => v is float it ? it : defValue);
    public long GetLong(string key, long defValue) => Get(key, defValue, v => v is long it ? it : defValue);

    /// Also true for a key that holds null.
    public bool HasKey(string key) => values.ContainsKey(key);

    public void DeleteKey(string key)
    {
        DeleteKeyWithoutSave(key);
        Save();
    }

    public void DeleteKeyWithoutSave(string key) => values.Remove(key);

    public void DeleteAll()
    {
        values.Clear();
        SafeFile.Delete(path);   // with the copy before, or a damaged file would bring it all back
        Save();
    }

    public void DeleteAllKeyIfContains(string key)
    {
        foreach (var found in values.Keys.Where(k => k.Contains(key, StringComparison.Ordinal)).ToArray())
            values.Remove(found);
        Save();
    }

    /// Takes over texts of another store; for keys that both have, one side wins.
    public void Merge(IEnumerable<KeyValuePair<string, object?>> others, bool othersWin)
    {
        foreach (var (key, value) in others)
            if (othersWin || !HasKey(key))
                values[key] = Convert.ToString(value, plain);
        Save();
    }

    public void Save() =>
        Util.WriteObjectToStorage(values.ToDictionary(entry => entry.Key, entry => ToFile(entry.Value)), path);

    void Put(string key, object? value)
    {
        if (string.IsNullOrEmpty(key))
        {
            HVPluginsLogs.Log("HVPref.Put()->>A value without a key isn't stored.");
            return;
        }
        values[key] = value;
        Save();
    }

    T Get<T>(string key, T defValue, Func<object, T> convert)
    {
        if (string.IsNullOrEmpty(key) || values.GetValueOrDefault(key) is not { } value)
            return defValue;
        try
        {
            return convert(value);
        }
        catch (Exception error) when (error is FormatException or OverflowException)
        {
            HVPluginsLogs.LogException(error, $"HVPref.Get({key})");
            return defValue;
        }
    }

    /// Kind and value; nothing for null.
    static string[] ToFile(object? value) =>
        value is null ? [] : [Type.GetTypeCode(value.GetType()).ToString(), Convert.ToString(value, plain)!];

    static object? FromFile(string[] entry) =>
        entry is [var kind, var value] ? Convert.ChangeType(value, Enum.Parse<TypeCode>(kind), plain) : null;

    static Dictionary<string, object?>? FromFile(byte[] file) =>
        Util.ReadObject<Dictionary<string, string[]>>(file)?.ToDictionary(entry => entry.Key, entry => FromFile(entry.Value));
}
