namespace Engine;

public sealed partial class NavAgent
{
    /// <summary>Metres beyond its stopping distance at which an agent that others have pushed away goes back.</summary>
    const float ReturnDistance = 0.3f;

    /// <summary>The velocity that the agent would like to have.</summary>
    internal Vector2 Wish(NavMesh mesh, bool looksAhead)
    {
        var corners = plannedPath.cornerList;
        if (!HasPath || IsStopped || isHaltedByCrowd)
            return default;

        if (hasArrived && Vector3.Distance(place, corners[^1]) < StoppingDistance + ReturnDistance)
            return default;

        hasArrived = false;
        if (looksAhead)
            LookAhead(mesh);

        var toCorner = Flat(corners[next] - place);
        while (next + 1 < corners.Count && toCorner.LengthSquared() < 0.09f && CanTurn(mesh, toCorner, corners[next + 1]))
            toCorner = Flat(corners[++next] - place);

        var distance = toCorner.Length();
        var isLast = next == corners.Count - 1;
        if (isLast && distance <= StoppingDistance)
        {
            hasArrived = true;
            return default;
        }

        var speed = isLast ? MathF.Min(Speed, MathF.Sqrt(2 * Acceleration * distance)) : Speed;
        return distance > 1e-4f ? toCorner * MathF.Min(speed / distance, 1 / Time.FrameDuration) : default;
    }

    /// <summary>Whether the agent can turn already. It needn't touch the corner, but if it turns too early it runs into the wall behind.</summary>
    bool CanTurn(NavMesh mesh, Vector2 toCorner, Vector3 after)
    {
        const float CornerRadius = 0.02f;
        const float ProbeDistance = 1;
        var turn = after - place;
        return toCorner.LengthSquared() < CornerRadius * CornerRadius
            || mesh.IsClear(place, place + turn * MathF.Min(1, ProbeDistance / turn.Length()));
    }

    /// <summary>Looks a few metres ahead, as others may have pushed the agent off its way, or past a corner.</summary>
    void LookAhead(NavMesh mesh)
    {
        const float LookAheadDistance = 6;
        var toCorner = plannedPath.cornerList[next] - place;
        var distance = toCorner.Length();
        if (distance < LookAheadDistance && next + 1 < plannedPath.cornerList.Count && mesh.IsClear(place, plannedPath.cornerList[next + 1]))
            next++;
        else if (!mesh.IsClear(place, place + toCorner * MathF.Min(1, LookAheadDistance / distance)))
            isStale = true;
    }

    /// <summary>
    /// Helps an agent that gets nowhere in a dense crowd: it squeezes through, or is content when it is nearly there.
    /// Drivers wait longer until they do, as there is another way but on narrow bridges.
    /// </summary>
    internal void Press(Vector2 wish, Vector2 movement, float seconds)
    {
        const float MaxHeldTime = 3;
        const float ArrivalRadius = 4;
        const float DriverTimeShare = 0.4f;
        var isHeld = Vector2.Dot(wish, movement) < 0.25f * wish.LengthSquared() * seconds;
        if (!isHeld)
            held = MathF.Max(0, held - seconds);
        else
            held += IsLong ? seconds * DriverTimeShare : seconds;

        if (held == 0 || wish == default)
            isSqueezing = false;
        else if (held > MaxHeldTime && !isSqueezing)
        {
            isHaltedByCrowd = next == plannedPath.cornerList.Count - 1 && Vector3.Distance(place, plannedPath.cornerList[next]) < ArrivalRadius;
            isSqueezing = !isHaltedByCrowd;
        }
    }

    internal bool Passes(Bounds bounds)
    {
        for (var i = Math.Max(next, 1); i < plannedPath.cornerList.Count; i++)
        {
            var from = plannedPath.cornerList[i - 1];
            var to = plannedPath.cornerList[i];
            if (new Bounds(Vector3.Min(from, to), Vector3.Max(from, to)).Touches(bounds))
                return true;
        }

        return false;
    }

    /// <summary>Turns the agent towards its way, by at most this many degrees.</summary>
    internal void Turn(Vector2 direction, float most)
    {
        var forward = Owner.Forward;
        var angle = MathF.Atan2(direction.X * forward.Z - direction.Y * forward.X, direction.X * forward.X + direction.Y * forward.Z);
        if (MathF.Abs(angle) > 1e-3f)
            Owner.Rotation = Engine.Turn.Yaw(Math.Clamp(angle * (180 / MathF.PI), -most, most)) * Owner.Rotation;
    }

    static Vector2 Flat(Vector3 vector) => new(vector.X, vector.Z);
}
