namespace Kestrova;

/// Keeps what comes and goes often during a mission: shots, effects and units.
public sealed class PoolManagerScript : Component
{
    readonly Dictionary<string, List<SceneObject>> copies = [];

    public static PoolManagerScript? Instance => Scene.FindByTag("ObjectPool")?.Get<PoolManagerScript>();

    public static void PrefillObjectsIntoPool(Template? template, int numToSpawn, bool capSpawn = false)
    {
        if (template is null || Instance is not { } pool)
            return;
        for (var missing = numToSpawn - (capSpawn ? pool.CopiesOf(template).Count : 0); missing > 0; missing--)
            pool.Make(template);
    }

    /// An idle copy or a new one, placed and switched on. Layer -1 leaves the one it has.
    public static SceneObject? FindPooledObject(Template? template, Vector3 newPos, Quaternion newRot, int poolLayer = -1)
    {
        if (template is null || Instance is not { } pool)
            return null;
        var copy = pool.CopiesOf(template).Find(one => !one.IsGone && !one.Active) ?? pool.Make(template);
        copy.Rotation = newRot;
        if (copy.Get<NavAgent>() is { } agent)
            agent.WarpTo(newPos);
        else
            copy.WarpTo(newPos);
        copy.Active = true;
        if (poolLayer >= 0)
        {
            var before = copy.Layer;
            copy.Layer = poolLayer;
            copy.Send("OnChangedLayer", before);
        }
        copy.Send("OnSetActive", true);
        return copy;
    }

    List<SceneObject> CopiesOf(Template template) =>
        copies.TryGetValue(template.Name, out var list) ? list : copies[template.Name] = [];

    SceneObject Make(Template template)
    {
        var copy = template.New(parent: Owner, before: made => made.Active = false);
        CopiesOf(template).Add(copy);
        return copy;
    }
}
