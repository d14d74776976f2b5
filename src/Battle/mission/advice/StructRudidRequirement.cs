namespace Kestrova;

/// None stands for any drone.
public sealed class StructRudidRequirement : IMissionRequirement
{
    public RudidType m_RudidPK = RudidType.None;
}
