namespace Kestrova;

/// <summary>In whose statistics a kind of unit counts: its own, those of its family, and those of all.</summary>
public sealed class UnitTypeMappingSO
{
    readonly Dictionary<UnitType, List<UnitType>> m_UnitMappingList =
        (HVJsonHelper.Deserialize<Dictionary<string, string[]>>(Resources.Text("UnitTypeMappingSO")) ?? []).ToDictionary(
            row => Enum.Parse<UnitType>(row.Key), row => row.Value.Select(Enum.Parse<UnitType>).ToList());

    /// <summary>Null for what doesn't count at all.</summary>
    public List<UnitType>? GetUnitList(UnitType type) => m_UnitMappingList.GetValueOrDefault(type);
}
