namespace Kestrova;

/// A drone that a mission asks for. None stands for any.
public sealed class StructRudidRequirement : IMissionRequirement
{
    public RudidType m_RudidPK = RudidType.None;
}
