namespace Kestrova;

/// <summary>A store of records on a server. By itself it keeps nothing and never calls back.</summary>
public class DBManager
{
    public virtual void LoadPlayerObject(Action<string?> callback) { }
    public virtual void LoadRecord(Action<object?> callback, string table, string indexName, string? indexedValue, string[] fields) { }
    public virtual void LoadRecords(Action<object?[]> callback, string table, string indexName, string? indexedValue, string[] fields) { }
    public virtual void SaveRecord(string table, string idField, string id, string field, object value) { }

    /// <summary>Adds a record, also beside one with the same id. <see cref="SaveRecord"/> changes the one that is there.</summary>
    public virtual void SaveRecordEx(string table, string idField, string id, string[] namesAndValues) { }

    /// <summary>Adds a record, unless there is one with the same values. <paramref name="fields"/> holds names and values in turn.</summary>
    public virtual void SaveRecordUnique(string table, string indexName, string[] fields) { }

    /// <summary>Deletes the records whose indexed fields begin with these values, not just one record.</summary>
    public virtual void DeleteRecord(string table, string indexName, string[] indexedValues) { }

    /// <summary>Deletes the records whose first indexed field has this value.</summary>
    public virtual void DeleteRecords(string table, string indexName, string indexedValue) { }
}
