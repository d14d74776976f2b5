namespace Kestrova;

/// <summary>What a mission asks for. This is advice, unless <see cref="isMustRequired"/> is set: then the mission can't start until all of it is met.</summary>
public sealed class StructMissionRequirement
{
    public string missionName = "";
    public Mission mission;
    public bool isMustRequired;
    public List<StructWeaponCatagoryRequirement> m_WeponCatagoryList = [];
    public List<StructWeaponRequirement> m_WeponPKList = [];
    public List<StructRudidRequirement> m_RudidPkList = [];
}
