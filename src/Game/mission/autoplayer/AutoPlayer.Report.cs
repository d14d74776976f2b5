namespace Kestrova;

public sealed partial class AutoPlayer
{
    readonly SortedDictionary<string, int> kills = [];
    float healthAtStart;

    void CountKill(SceneObject unit, SceneObject? killer)
    {
        if (!MissionManagerScript.IsEnemy(unit) || !MissionManagerScript.ShotByPlayer(killer))
            return;
        var kind = $"{TypeInfoScript.UnitTypeOf(unit)}";
        kills[kind] = kills.GetValueOrDefault(kind) + 1;
    }
}
