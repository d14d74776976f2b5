namespace Kestrova;

/// <summary>A record of the catalogue, kept under its key.</summary>
public interface IStaticGameData
{
    /// <summary>Fills the record from an entry of a document.</summary>
    void CreateData(GenericDTO data);

    object GetKeyForReference();

    /// <summary>The record's key as text, not a name for players. For a bundle's contents, the key of the bundle.</summary>
    string GetNameForReference();

    /// <summary>The record's key with a prefix for its kind, such as "gift_AirStrike". Nothing calls this method.</summary>
    string GetSerializedClientId();
}
