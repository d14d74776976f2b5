namespace Kestrova;

/// <summary>A record of the catalogue with a name as its key.</summary>
public abstract class StaticRecord : IStaticGameData
{
    public string pk = "";

    protected virtual string RecordIdPrefix => "generic_";

    /// <summary>Most records come from rows, not from documents.</summary>
    public virtual void CreateData(GenericDTO data) { }

    public object GetKeyForReference() => pk;
    public string GetNameForReference() => pk;
    public string GetSerializedClientId() => RecordIdPrefix + pk;
}
