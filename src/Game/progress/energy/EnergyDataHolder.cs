namespace Kestrova;

/// The table of energy: what missions cost, and the pools.
public sealed class EnergyDataHolder
{
    const string File = "GameData/EnergyData.json";

    public List<StructModeWiseEnergyCost> m_ModeWiseEnergyCost = [];
    public List<ModeWiseEnergyData> m_ModeWiseEnergyList = [];

    /// Empty when there is no table.
    public static EnergyDataHolder Load() => HVJsonHelper.Deserialize<EnergyDataHolder>(Utility.GetFileData(File)) ?? new();
}
