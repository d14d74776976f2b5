namespace Kestrova;

public sealed partial class WaveSpawnerScript
{
    void Spawn(GroupSpawnInfo group, int slot, SceneObject point)
    {
        var next = NextNode(point);
        var turn = next is null ? point.Rotation
            : Turn.Towards((next.Position - point.Position) with { Y = 0 }, point.Rotation);
        var template = group.m_SpawnPrefabList[slot];
        if (PoolManagerScript.FindPooledObject(template, point.Position, turn, Owner.Layer) is not { } unit)
            return;

        if (group.forceFollowAssignedPath && next != null && unit.Get<AIPathFollowScript>() is { } follower)
        {
            follower.m_NextPathNode = next;
            follower.m_PrevPathNode = next;
        }

        if (group.m_SpawnOnGround)
            SpawnPlace.SetDown(unit);

        group.m_HasSpawnedList[slot] = true;
        group.m_SpawnedList[slot] = unit;
    }

    static SceneObject? NextNode(SceneObject point)
    {
        if (point.Get<PathNodeScript>() is { } node)
            return node.m_NextPathNode;

        PathNodeManagerScript.GetClosestPath(point, out var next, out _, -1);
        return next;
    }
}
