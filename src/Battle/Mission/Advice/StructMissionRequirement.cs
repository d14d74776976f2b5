namespace Kestrova;

/// <summary>What a mission asks for. This is advice, unless <see cref="isMustRequired"/> is set.</summary>
public sealed class StructMissionRequirement
{
    public string missionName = "";
    public Mission mission;

    /// <summary>True: the mission can't start until all of it is met.</summary>
    public bool isMustRequired;
    public List<StructWeaponCatagoryRequirement> m_WeponCatagoryList = [];
    public List<StructWeaponRequirement> m_WeponPKList = [];
    public List<StructRudidRequirement> m_RudidPkList = [];
}
