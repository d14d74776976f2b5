/*
 * Root of the JSON table that lists what missions ask for.
 */
namespace Kestrova;

public sealed class MissionRequirementDataHolder
{
    public List<StructMissionRequirement> m_MissionRequirementDataList = [];
}
