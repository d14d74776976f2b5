namespace Kestrova;

/// <summary>How the marks of a side behave.</summary>
public sealed record TeamInfo(uint m_Layer, Side Side, bool m_FadeOnDistance)
{
    static readonly TeamInfo[] all =
    [
        new(Layers.Mask("TeamAlly"), Side.Friend, m_FadeOnDistance: false),
        new(Layers.Mask("TeamEnemy", "SAM", "Building"), Side.Enemy, m_FadeOnDistance: true),
        new(Layers.Mask("TeamZombie"), Side.Infected, m_FadeOnDistance: true),
    ];

    static readonly TeamInfo civilians = new(0, Side.Civilian, m_FadeOnDistance: false);

    /// <summary>Null for what belongs to no side.</summary>
    public static TeamInfo? FindByUnit(SceneObject unit)
    {
        var team = Array.Find(all, side => (side.m_Layer & Layers.Mask(unit.Layer)) != 0);
        return team?.Side == Side.Friend && TypeInfoScript.UnitTypeOf(unit) is UnitType.LabRat or UnitType.Technician
            ? civilians
            : team;
    }
}
