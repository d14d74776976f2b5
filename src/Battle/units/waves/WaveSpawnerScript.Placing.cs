namespace Kestrova;

public sealed partial class WaveSpawnerScript
{
    void Spawn(GroupSpawnInfo group, int number, SceneObject place)
    {
        var next = NextNode(place);
        var turn = next is null ? place.Rotation
            : Turn.Towards((next.Position - place.Position) with { Y = 0 }, place.Rotation);
        var template = group.m_SpawnPrefabList[number];
        if (PoolManagerScript.FindPooledObject(template, place.Position, turn, Owner.Layer) is not { } unit)
            return;

        if (group.forceFollowAssignedPath && next != null && unit.Get<AIPathFollowScript>() is { } follower)
            follower.m_PrevPathNode = follower.m_NextPathNode = next;

        if (group.m_SpawnOnGround)
            SpawnPlace.SetDown(unit);

        (group.m_HasSpawnedList[number], group.m_SpawnedList[number]) = (true, unit);
    }

    static SceneObject? NextNode(SceneObject place)
    {
        if (place.Get<PathNodeScript>() is { } node)
            return node.m_NextPathNode;

        PathNodeManagerScript.GetClosestPath(place, out var next, out _, -1);
        return next;
    }
}
