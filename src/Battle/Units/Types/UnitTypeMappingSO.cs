namespace Kestrova;

/// <summary>The statistics in which a kind of unit counts: those of its own kind, of its family, and of all units.</summary>
public sealed class UnitTypeMappingSO
{
    readonly Dictionary<UnitType, List<UnitType>> m_UnitMappingList =
        (HVJsonHelper.Deserialize<Dictionary<string, string[]>>(Resources.Text("UnitTypeMappingSO")) ?? []).ToDictionary(
            row => Enum.Parse<UnitType>(row.Key), row => row.Value.Select(Enum.Parse<UnitType>).ToList());

    /// <summary>Null for a kind that no statistic counts.</summary>
    public List<UnitType>? GetUnitList(UnitType type) => m_UnitMappingList.GetValueOrDefault(type);
}
