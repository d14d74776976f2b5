namespace Kestrova;

/// <summary>The table of energy: what missions cost, and the pools.</summary>
public sealed class EnergyDataHolder
{
    const string TablePath = "GameData/EnergyData.json";

    public List<StructModeWiseEnergyCost> m_ModeWiseEnergyCost = [];
    public List<ModeWiseEnergyData> m_ModeWiseEnergyList = [];

    /// <summary>Where the shipped table lies.</summary>
    public static string AssetPath => Path.Combine(Game.Current.Folders.Data, Utility.ShippedFilesFolder);

    /// <summary>Reads the table. Uses the shipped one if nobody could play with the downloaded one. Empty when there is none.</summary>
    public static EnergyDataHolder Load() => Utility.ReadDownloadedAndShipped(TablePath)
        .Select(text => HVJsonHelper.Deserialize<EnergyDataHolder>(text))
        .FirstOrDefault(table => table?.IsPlayable == true) ?? new();

    bool IsPlayable => m_ModeWiseEnergyCost != null && m_ModeWiseEnergyList?.Exists(pool =>
        pool is { EnergyMode: EnegyModeType.DefaultMode, RefillTime: > 0 }
        && m_ModeWiseEnergyCost.TrueForAll(cost => cost.m_energyCost <= pool.MaxEnergylevel)) == true;

    /// <summary>For designers: makes this the shipped table.</summary>
    public void SaveJson() => HVJsonHelper.SerializeToFile(this, Path.Combine(AssetPath, TablePath));
}
