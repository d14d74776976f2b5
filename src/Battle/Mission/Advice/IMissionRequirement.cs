namespace Kestrova;

/// <summary>One thing that a mission asks of the loadout, as its file says it. A base class, despite the name.</summary>
public class IMissionRequirement
{
    public MissionRequirementType m_Type = MissionRequirementType.None;
    public float m_MinimumRating;
}
