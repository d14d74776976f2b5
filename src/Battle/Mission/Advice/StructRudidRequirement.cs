namespace Kestrova;

/// <summary>A drone that a mission asks for. None stands for any.</summary>
public sealed class StructRudidRequirement : IMissionRequirement
{
    public RudidType m_RudidPK = RudidType.None;
}
