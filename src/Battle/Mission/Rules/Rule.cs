namespace Kestrova;

/// <summary>Something that is counted in a mission, up to a threshold.</summary>
public class Rule
{
    public float m_Threshold;
    public UnitType m_UnitType;

    /// <summary>For rules that count kills: whose kills.</summary>
    public KilledBy m_KilledBy;

    /// <summary>For rules that count kills: with which class of weapons; 0 for any.</summary>
    public WeaponStaticData.WeaponType m_WeaponCatagory;

    /// <summary>For rules that count kills: with which weapon; 0 for any.</summary>
    public WeaponType m_WeaponPK;

    public SceneObject?[] m_Points = [];

    /// <summary>Units that reach a point leave the mission there.</summary>
    public bool m_DeactivateUnitAtPoint;

    // How the screen shows the rule: its place among the objectives, its text, and what is said when it loses the mission.
    public StatsDisplayOrder m_statsDisplayOrder;
    public DisplayStatsType m_DisplayType;
    public string m_DisplayString = "";
    public string m_MessageKey = "";

    /// <summary>Writes the rule as a record of a mission's layout: condition, threshold, unit type, names of points, whether units leave there.</summary>
    public virtual List<object?> Pack() =>
    [
        "", m_Threshold, $"{m_UnitType}",
        m_Points.Where(point => point.NullIfDestroyed() != null).Select(object? (point) => point!.Name).ToList(), m_DeactivateUnitAtPoint,
    ];

    /// <summary>What a record leaves out stays as it is. Points are found by name below an object.</summary>
    public virtual void Load(List<object?> record, SceneObject root)
    {
        string? Text(int i) => record[i]?.ToString();

        if (record.Count > 1)
            m_Threshold = Utility.ParseStrToFloat(Text(1), 0);

        if (record.Count > 2)
            m_UnitType = Utility.ParseEnum(UnitType.None, Text(2));

        if (record.Count > 3)
            m_Points = record[3] is List<object?> names
                ? [.. names.Select(name => root.GetSelfAndDescendants().FirstOrDefault(o => o.Name == name?.ToString()))]
                : [];

        if (record.Count > 4)
            m_DeactivateUnitAtPoint = Utility.ParseStrToBool(Text(4));
    }
}
