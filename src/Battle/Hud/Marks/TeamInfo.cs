namespace Kestrova;

/// <summary>How the marks of a side behave.</summary>
/// <param name="m_FadeOnDistance">
/// True for enemies and the infected: their marks fade with distance, appear only where the player can look, and always show at the edge.
/// False for friends and civilians.
/// </param>
public sealed record TeamInfo(uint m_Layer, UnitSide Side, bool m_FadeOnDistance)
{
    static readonly TeamInfo[] all =
    [
        new(Layers.Mask("TeamAlly"), UnitSide.Friend, m_FadeOnDistance: false),
        new(Layers.Mask("TeamEnemy", "SAM", "Building"), UnitSide.Enemy, m_FadeOnDistance: true),
        new(Layers.Mask("TeamZombie"), UnitSide.Infected, m_FadeOnDistance: true),
    ];

    static readonly TeamInfo civilians = new(0, UnitSide.Civilian, m_FadeOnDistance: false);

    /// <summary>Null for what belongs to no side.</summary>
    public static TeamInfo? FindByUnit(SceneObject unit)
    {
        var team = Array.Find(all, side => (side.m_Layer & Layers.Mask(unit.Layer)) != 0);
        return team?.Side == UnitSide.Friend && TypeInfoScript.UnitTypeOf(unit) is UnitType.LabRat or UnitType.Technician
            ? civilians
            : team;
    }
}
