namespace Kestrova;

/// <summary>A wave of enemies that belongs to a record. Nothing makes such records yet.</summary>
public sealed class WaveStaticData
{
    /// <summary>The table and the key of its owner.</summary>
    public string ownerModel = "", owner = "";
    public string pk = "";
    public string prefabName = "";
    public int level;
}
