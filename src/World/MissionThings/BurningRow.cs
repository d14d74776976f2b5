namespace Kestrova.World;

/// <summary>Trees that catch fire one after the other, along a row. People among them run into the open.</summary>
public sealed class BurningRow : Component
{
    const float BurntShare = 0.8f;
    const float TreeHeat = 1.2f;

    /// <summary>Metres around the row in which trees burn, and people run away.</summary>
    const float FireRadius = 9;

    /// <summary>Metres that people run away from the row.</summary>
    const float FleeDistance = 20;

    /// <summary>Seconds from one tree to the next.</summary>
    const float IgnitionInterval = 0.35f;

    /// <summary>Every second tree burns high.</summary>
    const int TreesPerFire = 2;

    /// <summary>The two ends of the row, not its trees: all trees near the line between the first and the last object burn.</summary>
    public List<SceneObject> Row = [];

    [Message] void Catch()
    {
        if (Row is not [var from, .., var to])
            return;

        var start = from.Position;
        var toEnd = to.Position - from.Position;
        float GetShareAlong(Vector3 position) => Math.Clamp(Vector3.Dot(position - start, toEnd) / toEnd.LengthSquared(), 0, 1);
        Vector3 GetOffset(Vector3 position) => (position - start - toEnd * GetShareAlong(position)) with { Y = 0 };

        bool IsNear(Vector3 position) => GetOffset(position).Length() < FireRadius;

        foreach (var walk in Scene.GetAll<AgentPathFollowScript>().Where(walk => walk.Owner.Tag == "Soldier" && IsNear(walk.Position)))
        {
            var away = Vector3.Normalize(GetOffset(walk.Position) + Vector3.UnitX * 0.01f);   // people right on the row need a direction, too
            if (Navigation.TryFindNearest(walk.Position + away * FleeDistance, FireRadius, out var refuge))
                walk.SetAgentWaypoint(refuge, FireRadius);
        }

        StartTask(Burn([.. Scene.ActiveObjects.Where(o => PropMeshes.IsPlant(o.Name) && IsNear(o.Position)).OrderBy(o => GetShareAlong(o.Position))]));
    }

    Steps Burn(SceneObject[] trees)
    {
        foreach (var (i, tree) in trees.Index())
        {
            if (tree.Get<Model>() is { } model)
            {
                model.Burnt = BurntShare;
                model.Heat = TreeHeat;
            }

            if (i % TreesPerFire == 0)
                new SceneObject("Fire", Owner) { Position = tree.Position }.Add<Fire>(fire =>
                {
                    fire.Size = 1.8f;
                    fire.Seed = i;
                });

            yield return Seconds(IgnitionInterval);
        }
    }
}
