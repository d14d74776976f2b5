namespace Kestrova;

/// <summary>The statistics in which a kind of unit counts: those of its own kind, of its family, and of all units.</summary>
public sealed class UnitTypeMappingSO
{
    readonly Dictionary<UnitType, List<UnitType>> m_UnitMappingList =
        (HVJsonHelper.Deserialize<Dictionary<string, string[]>>(Resources.Text("UnitTypeMappingSO")) ?? []).ToDictionary(
            row => Enum.Parse<UnitType>(row.Key), row => row.Value.Select(Enum.Parse<UnitType>).ToList());

    /// <summary>Returns the kinds as which such a unit counts in statistics: its own, its family, and all units. Null if no statistic counts it.</summary>
    public List<UnitType>? GetUnitList(UnitType type) => m_UnitMappingList.GetValueOrDefault(type);
}
