using System.Globalization;

namespace HVPlugins;

/// <summary>
/// Values under text keys in a file of their own; each change is on disk when the call returns. Reading never fails. The file is plain
/// JSON, from which a float returns as a double and an int as a long. With `keepsTypes`, it stores each value's type, too.
/// </summary>
public sealed class HVPref
{
    static readonly CultureInfo invariant = CultureInfo.InvariantCulture;

    readonly string path;
    readonly bool keepsTypes;
    readonly Dictionary<string, object?> values;
    int saveBatchDepth;
    bool isSaveDue;

    public HVPref(string filePath, bool keepsTypes = false)
    {
        path = filePath;
        this.keepsTypes = keepsTypes;
        values = SafeFile.Read(path, file => keepsTypes ? ReadTypedValues(file) : Util.ReadObject<Dictionary<string, object?>>(file)) ?? [];
    }

    public IReadOnlyDictionary<string, object?> GetDictionary => values;

    public void SetString(string key, string? value) => PutValue(key, value);
    public void SetInt(string key, int value) => PutValue(key, value);
    public void SetBool(string key, bool value) => PutValue(key, value);
    public void SetFloat(string key, float value) => PutValue(key, value);
    public void SetDouble(string key, double value) => PutValue(key, value);
    public void SetLong(string key, long value) => PutValue(key, value);

    public string? GetString(string key, string? defaultValue) => Get(key, defaultValue, v => Convert.ToString(v, invariant));
    public int GetInt(string key, int defaultValue) => Get(key, defaultValue, v => Convert.ToInt32(v, invariant));
    public bool GetBool(string key, bool defaultValue) => Get(key, defaultValue, v => Convert.ToBoolean(v, invariant));
    public double GetDouble(string key, double defaultValue) => Get(key, defaultValue, v => Convert.ToDouble(v, invariant));

    /// <summary>Returns only what was written as a float; <see cref="GetLong"/> returns only longs.</summary>
    public float GetFloat(string key, float defaultValue) => Get(key, defaultValue, v => v is float number ? number : defaultValue);
    public long GetLong(string key, long defaultValue) => Get(key, defaultValue, v => v is long number ? number : defaultValue);

    /// <summary>Also true for a key that holds null.</summary>
    public bool HasKey(string key) => values.ContainsKey(key);

    public void DeleteKey(string key)
    {
        DeleteKeyWithoutSave(key);
        Save();
    }

    public void DeleteKeyWithoutSave(string key) => values.Remove(key);

    public void DeleteAll()
    {
        DeleteFile();
        Save();
    }

    /// <summary>Empties the store, which has no file from then on until its next change.</summary>
    public void DeleteFile()
    {
        values.Clear();
        Util.DeleteObjectFromStorage(path);
    }

    public void DeleteAllKeyIfContains(string key)
    {
        var found = values.Keys.Where(k => k.Contains(key, StringComparison.Ordinal)).ToArray();
        foreach (var foundKey in found)
            values.Remove(foundKey);

        Save();
        HVPluginsLogs.Log($"Deleted HVPlayerPref Keys contains: {key}, Count: {found.Length}");
    }

    public void Save()
    {
        isSaveDue = saveBatchDepth > 0;
        if (!isSaveDue)
            Util.WriteObjectToStorage(keepsTypes ? GetTypedValues() : values, path);
    }

    /// <summary>using var _ = pref.SaveTogether(): what changes until the block ends is written once.</summary>
    public SaveBatch SaveTogether() => new(this);

    public readonly ref struct SaveBatch : IDisposable
    {
        readonly HVPref? pref;

        public SaveBatch(HVPref? pref)
        {
            this.pref = pref;
            if (pref != null)
                pref.saveBatchDepth++;
        }

        public void Dispose()
        {
            if (pref is null)
                return;

            pref.saveBatchDepth--;
            if (pref.saveBatchDepth == 0 && pref.isSaveDue)
                pref.Save();
        }
    }

    void PutValue(string key, object? value)
    {
        if (string.IsNullOrEmpty(key))
        {
            HVPluginsLogs.Log($"Key or Value is null, key: {key ?? "Null"}, Value: {value ?? "null"}");
            return;
        }

        values[key] = value;
        Save();
    }

    T Get<T>(string key, T defaultValue, Func<object, T> convert)
    {
        if (string.IsNullOrEmpty(key) || values.GetValueOrDefault(key) is not { } value)
            return defaultValue;

        try
        {
            return convert(value);
        }
        catch (Exception error) when (error is FormatException or OverflowException or InvalidCastException)
        {
            HVPluginsLogs.LogException(error, $"HVPref.Get({key})");
            return defaultValue;
        }
    }

    /// <summary>Each value as its type and its text; null as an empty list.</summary>
    object GetTypedValues() => values.ToDictionary(entry => entry.Key, entry => entry.Value is { } value
        ? new[] { Type.GetTypeCode(value.GetType()).ToString(), Convert.ToString(value, invariant) }
        : []);

    static Dictionary<string, object?>? ReadTypedValues(byte[] file) =>
        Util.ReadObject<Dictionary<string, string[]>>(file)?.ToDictionary(entry => entry.Key,
            entry => entry.Value is [var kind, var value] ? Convert.ChangeType(value, Enum.Parse<TypeCode>(kind), invariant) : null);
}
