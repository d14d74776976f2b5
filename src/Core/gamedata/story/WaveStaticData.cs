namespace Kestrova;

/// A wave of enemies that belongs to a record. Nothing makes such records yet.
public sealed class WaveStaticData
{
    /// The table and the key of its owner.
    public string ownerModel = "", owner = "";
    public string pk = "", prefabName = "";
    public int level;
}
