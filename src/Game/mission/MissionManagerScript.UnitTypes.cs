namespace Kestrova;

public sealed partial class MissionManagerScript
{
    /// In which statistics each kind of unit counts.
    public UnitTypeMappingSO? m_UnitTypeMappingSO;
}
