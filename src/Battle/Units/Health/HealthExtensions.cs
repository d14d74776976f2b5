namespace Kestrova;

public static class HealthExtensions
{
    /// <summary>Kills a unit at once, whatever its health. The kill counts for <paramref name="killer"/>.</summary>
    public static void KillBy(this SceneObject unit, SceneObject? killer) => unit.Send("OnBuildingCollapse", killer);   // kills any unit, despite the name
}
