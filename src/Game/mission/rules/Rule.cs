namespace Kestrova;

/// Something that is counted in a mission, up to a threshold.
public class Rule
{
    public float m_Threshold;
    public UnitType m_UnitType;

    /// For kills: whose, and with which class of weapon or which weapon. 0 means any.
    public KilledBy m_KilledBy;
    public WeaponStaticData.WeaponType m_WeaponCatagory;
    public WeaponType m_WeaponPK;

    public SceneObject?[] m_Points = [];

    /// Units that reach a point leave the mission there.
    public bool m_DeactivateUnitAtPoint;

    // How the screen tells of it: its place among the objectives, its text, and what is said when it loses the mission.
    public StatsDisplayOrder m_statsDisplayOrder;
    public DisplayStatsType m_DisplayType;
    public string m_DisplayString = "", m_MessageKey = "";
}
