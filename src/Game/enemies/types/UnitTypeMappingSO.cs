namespace Kestrova;

/// In which statistics a kind of unit counts.
public sealed class UnitTypeMappingSO
{
    public List<UnitType>? GetUnitList(UnitType type) => null;
}
