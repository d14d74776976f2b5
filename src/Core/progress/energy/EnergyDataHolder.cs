namespace Kestrova;

/// The table of energy: what missions cost, and the pools.
public sealed class EnergyDataHolder
{
    const string Table = "GameData/EnergyData.json";

    public List<StructModeWiseEnergyCost> m_ModeWiseEnergyCost = [];
    public List<ModeWiseEnergyData> m_ModeWiseEnergyList = [];

    /// Where the shipped table lies.
    public static string AssetPath => Path.Combine(Game.Current.Folders.Data, Utility.ShippedFiles);

    /// A downloaded table with which nobody could play gives way to the shipped one. Empty when there is none.
    public static EnergyDataHolder Load() => Utility.GetFileCopies(Table)
        .Select(text => HVJsonHelper.Deserialize<EnergyDataHolder>(text))
        .FirstOrDefault(table => table?.IsPlayable == true) ?? new();

    bool IsPlayable => m_ModeWiseEnergyCost != null && m_ModeWiseEnergyList?.Exists(pool =>
        pool is { EnergyMode: EnegyModeType.DefaultMode, RefillTime: > 0 }
        && m_ModeWiseEnergyCost.TrueForAll(cost => cost.m_energyCost <= pool.MaxEnergylevel)) == true;

    /// For designers: makes this the shipped table.
    public void SaveJson() => HVJsonHelper.SerializeToFile(this, Path.Combine(AssetPath, Table));
}
