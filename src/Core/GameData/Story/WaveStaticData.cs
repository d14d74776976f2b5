namespace Kestrova;

/// <summary>A wave of enemies that belongs to a record. Nothing makes such records yet.</summary>
public sealed class WaveStaticData
{
    /// <summary>The table of its owner.</summary>
    public string ownerModel = "";

    /// <summary>The key of its owner.</summary>
    public string owner = "";

    public string pk = "";
    public string prefabName = "";
    public int level;
}
