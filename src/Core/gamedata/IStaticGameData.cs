namespace Kestrova;

/// A record of the catalogue, kept under its key.
public interface IStaticGameData
{
    /// Fills the record from an entry of a document.
    void CreateData(GenericDTO data);

    object GetKeyForReference();
    string GetNameForReference();
    string GetSerializedClientId();
}
