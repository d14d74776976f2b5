/*
 * Tests whether a place is taken and puts single units of a group there. Spawn turns the unit
 * towards the next path node, gets it from the pool on the spawner's layer and has SetDown rest it
 * on the ground if the group wants that. Only then does it enter the unit in the group's lists
 * under its number.
 */
namespace Kestrova;

public sealed partial class WaveSpawnerScript
{
    const float LookDown = 10, LookFromAbove = 5, DropVehicles = 0.5f;

    static readonly uint ground = Layers.Mask("Ground");

    bool IsOccupied(SceneObject place)
    {
        foreach (var hit in Physics.Overlap(place.Position, m_MinimumSpawnProximity))
            if (IsUnit(hit))
                return true;
        // Finds units up to 10 below a raised place, which a smaller radius misses.
        foreach (var hit in Physics.RayAll(place.Position, -Vector3.UnitY, LookDown))
            if (IsUnit(hit))
                return true;
        return false;
    }

    static bool IsUnit(Hit hit) => hit.Object.Tag is "Vehicle" or "Soldier";

    void Spawn(GroupSpawnInfo group, int number, SceneObject place)
    {
        var next = NextNode(place);
        var turn = next is null ? place.Rotation
            : Turn.Towards((next.Position - place.Position) with { Y = 0 }, place.Rotation);
        var template = group.m_SpawnPrefabList[number];
        // With nothing from the pool, the group's entry stays as it was.
        if (PoolManagerScript.FindPooledObject(template, place.Position, turn, Owner.Layer) is not { } unit)
            return;
        if (group.forceFollowAssignedPath && next != null && unit.Get<AIPathFollowScript>() is { } follower)
            follower.m_PrevPathNode = follower.m_NextPathNode = next;
        if (group.m_SpawnOnGround && unit.Get<Collider>() is { } body)
            SetDown(unit, body, place.Position);
        (group.m_HasSpawnedList[number], group.m_SpawnedList[number]) = (true, unit);
    }

    static SceneObject? NextNode(SceneObject place)
    {
        if (place.Get<PathNodeScript>() is { } node)
            return node.m_NextPathNode;
        PathNodeManagerScript.GetClosestPath(place, out var next, out _, -1);
        return next;
    }

    void SetDown(SceneObject unit, Collider body, Vector3 place)
    {
        // Ground counts from 5 above to 5 below the place; outside that the unit keeps its height.
        if (Physics.Ray(place + new Vector3(0, LookFromAbove, 0), -Vector3.UnitY, out var hit, LookDown, ground))
        {
            // What drives by itself is dropped a little, so that its wheels don't start in the earth.
            var drives = unit.Tag == "Vehicle" && body.Body is { IsKinematic: false };
            var drop = drives ? body.Bounds.Extents.Y / 4 + DropVehicles : 0;
            // Ground 2, position 10 and underside 9 give 3, so the underside rests at 2; for a
            // driving vehicle an extent of 2 adds a drop of 1.
            unit.WarpTo(unit.Position with { Y = hit.Point.Y + unit.Position.Y - body.Bounds.Min.Y + drop });
        }
        // Reached even when no ground was found, but only for units that Spawn sets down.
        if (Owner.Name.Contains("Reinforcement"))
            unit.Send("SetReinforcementUnit");
        if (Owner.Name.Contains("Sabotage"))
            unit.Send("SetSabotageUnit");
    }
}
