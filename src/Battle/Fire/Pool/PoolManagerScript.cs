namespace Kestrova;

/// <summary>
/// Keeps what comes and goes often during a mission: shots, effects and units. A copy that is switched off is idle, and
/// is handed out again.
/// </summary>
public sealed class PoolManagerScript : Component
{
    static readonly CurrentInstance<PoolManagerScript> instance = new();

    /// <summary>Templates whose copies are made with the scene.</summary>
    public PoolInfo[] m_PoolInfoList = [];

    /// <summary>The pools of <see cref="m_PoolInfoList"/> by the paths of their templates: a shot and its blast may have the same name.</summary>
    readonly Dictionary<string, PoolInfo> scenePools = [];

    /// <summary>Pools that were added during play, by the paths of their templates. They also serve templates whose pool of the scene has no idle copy.</summary>
    readonly Dictionary<string, PoolInfo> addedPools = [];

    /// <summary>The pool of the running scene.</summary>
    public static PoolManagerScript? Instance =>
        instance.Value ??= Scene.FindByTag("ObjectPool")?.Get<PoolManagerScript>();

    protected override void OnCreated()
    {
        foreach (var info in m_PoolInfoList)
            if (info.m_PoolPrefab is { } template && scenePools.TryAdd(template.Path, info))
                for (var i = 0; i < info.m_NumToPool; i++)
                    CreateCopy(info, template);
    }

    /// <summary>Makes copies ahead of use: all of them or, with <paramref name="capSpawn"/>, none if there are as many already.</summary>
    public static void PrefillObjectsIntoPool(Template? template, int numToSpawn, bool capSpawn = false)
    {
        if (template is null || Instance is not { } pool)
            return;

        var info = pool.GetOrAddPool(template);
        if (capSpawn && info.m_SpawnedRefList.Count >= numToSpawn)
            return;

        for (var i = 0; i < numToSpawn; i++)
            pool.CreateCopy(info, template);
    }

    /// <summary>
    /// Places a copy of the template in the world, and switches it on. It is an idle copy or a new one. Layer -1 leaves its layer as it is.
    /// A unit that has no destination takes the orders of <paramref name="destinationModifier"/>.
    /// </summary>
    public static SceneObject? FindPooledObject(Template? template, Vector3 newPos, Quaternion newRot, int poolLayer = -1,
        DestinationModifier? destinationModifier = null) =>
        FindAndParentPooledObject(null, template, newPos, newRot, poolLayer, destinationModifier);

    /// <summary>Places a copy of the template as a child of <paramref name="newParent"/>, until it is returned.</summary>
    public static SceneObject? FindAndParentPooledObject(SceneObject? newParent, Template? template, Vector3 newPos,
        Quaternion newRot, int poolLayer = -1, DestinationModifier? destinationModifier = null)
    {
        if (template is null || Instance is not { } pool || pool.GetOrMakeCopy(template) is not { } copy)
            return null;

        copy.SetParent(newParent ?? pool.Owner);
        Place(copy, newPos, newRot, destinationModifier);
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

    /// <summary>Finds the first copy with this name that is in use and belongs to nothing else.</summary>
    public static SceneObject? FindFromPooledObject(string name) =>
        Instance?.Owner.Children.FirstOrDefault(copy => copy.Active && copy.Name == name);

    /// <summary>Returns a copy, which switches itself off when it is done.</summary>
    public static void ReturnToPool(SceneObject? copy)
    {
        if (copy.NullIfDestroyed() is null)
            return;

        copy!.SetParent(Instance?.Owner);
        copy.Send("OnPoolReturn");
    }

    /// <summary>Removes all shots, effects and units of the pool once the battlefield is no longer seen.</summary>
    public static void DestroyCopies()
    {
        foreach (var copy in Instance?.Owner.Children.ToArray() ?? [])
            copy.Destroy();
    }

    SceneObject? GetOrMakeCopy(Template template)
    {
        var scenePool = scenePools.GetValueOrDefault(template.Path);
        if (scenePool?.Idle is { } idle)
            return idle;

        if (scenePool is { m_StaticOnly: true })
            return null;

        var info = GetOrAddPool(template);
        return info.Idle ?? CreateCopy(info, template);
    }

    PoolInfo GetOrAddPool(Template template)
    {
        if (!addedPools.TryGetValue(template.Path, out var info))
        {
            info = new();
            addedPools[template.Path] = info;
        }

        return info;
    }

    SceneObject CreateCopy(PoolInfo info, Template template)
    {
        var copy = template.New(parent: Owner, configure: instance =>
        {
            instance.Active = false;
            if (instance.Get<AgentTankPhysicsMoveScript>() is { } mover)
                mover.Spawned = true;   // its spawner will tell it where to go
        });
        info.m_SpawnedRefList.Add(copy);
        return copy;
    }

    static void Place(SceneObject copy, Vector3 position, Quaternion rotation, DestinationModifier? orders)
    {
        copy.Rotation = rotation;
        if (copy.Get<NavAgent>() is { } agent)
            agent.WarpTo(position);
        else
            copy.WarpTo(position);

        if (copy.Get<AgentPathFollowScript>() is { HasDestination: false } follower && orders != null)
            follower.ModifyDestination(orders);
    }
}
