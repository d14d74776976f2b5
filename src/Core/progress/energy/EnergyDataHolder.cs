namespace Kestrova;

/// The table of energy: what missions cost, and the pools.
public sealed class EnergyDataHolder
{
    const string Table = "GameData/EnergyData.json";

    public List<StructModeWiseEnergyCost> m_ModeWiseEnergyCost = [];
    public List<ModeWiseEnergyData> m_ModeWiseEnergyList = [];

    /// Where the shipped table lies.
    public static string AssetPath => Path.Combine(Game.Current.Folders.Data, Utility.ShippedFiles);

    /// A downloaded table that can't be read gives way to the shipped one. Empty when there is none.
    public static EnergyDataHolder Load() =>
        Read(Utility.GetFileData(Table)) ?? Read(Utility.loadLocal(Table)) ?? new();

    static EnergyDataHolder? Read(string? text) => HVJsonHelper.Deserialize<EnergyDataHolder>(text);

    /// For designers: makes this the shipped table.
    public void SaveJson() => HVJsonHelper.SerializeToFile(this, Path.Combine(AssetPath, Table));
}
