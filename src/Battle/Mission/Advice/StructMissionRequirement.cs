namespace Kestrova;

/// <summary>What a mission asks for: at its start, or only as advice.</summary>
public sealed class StructMissionRequirement
{
    public string missionName = "";
    public Mission mission;
    public bool isMustRequired;
    public List<StructWeaponCatagoryRequirement> m_WeponCatagoryList = [];
    public List<StructWeaponRequirement> m_WeponPKList = [];
    public List<StructRudidRequirement> m_RudidPkList = [];
}
