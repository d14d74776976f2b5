namespace Engine;

public sealed partial class NavAgent
{
    /// <summary>Metres beyond its stopping distance at which an agent that others have pushed away goes back.</summary>
    const float ReturnDistance = 0.3f;

    /// <summary>The velocity that the agent would like to have.</summary>
    internal Vector2 GetDesiredVelocity(NavMesh mesh, bool looksAhead)
    {
        const float TurnRadius = 0.3f;
        var corners = plannedPath.cornerList;
        if (!HasPath || IsStopped || isHaltedByCrowd)
            return default;

        if (hasArrived && Vector3.Distance(positionBeforeMove, corners[^1]) < StoppingDistance + ReturnDistance)
            return default;

        hasArrived = false;
        if (looksAhead)
            LookAhead(mesh);

        var toCorner = Flat(corners[nextCorner] - positionBeforeMove);
        while (nextCorner + 1 < corners.Count && toCorner.LengthSquared() < TurnRadius * TurnRadius && CanTurn(mesh, toCorner, corners[nextCorner + 1]))
        {
            nextCorner++;
            toCorner = Flat(corners[nextCorner] - positionBeforeMove);
        }

        var distance = toCorner.Length();
        var isLast = nextCorner == corners.Count - 1;
        if (isLast && distance <= StoppingDistance)
        {
            hasArrived = true;
            return default;
        }

        // It brakes in time for its destination, and never goes past a corner in one frame.
        var speed = isLast ? MathF.Min(Speed, MathF.Sqrt(2 * Acceleration * distance)) : Speed;
        return distance > 1e-4f ? toCorner * MathF.Min(speed / distance, 1 / Time.SecondsPerFrame) : default;
    }

    /// <summary>Whether the agent can turn already. It needn't touch the corner, but if it turns too early it runs into the wall behind.</summary>
    bool CanTurn(NavMesh mesh, Vector2 toCorner, Vector3 after)
    {
        const float CornerRadius = 0.02f;
        const float ProbeDistance = 1;
        var turn = after - positionBeforeMove;
        return toCorner.LengthSquared() < CornerRadius * CornerRadius
            || mesh.IsClear(positionBeforeMove, positionBeforeMove + turn * MathF.Min(1, ProbeDistance / turn.Length()));
    }

    /// <summary>Looks a few metres ahead, as others may have pushed the agent off its way, or past a corner.</summary>
    void LookAhead(NavMesh mesh)
    {
        const float LookAheadDistance = 6;
        var corners = plannedPath.cornerList;
        var toCorner = corners[nextCorner] - positionBeforeMove;
        var distance = toCorner.Length();
        if (distance < LookAheadDistance && nextCorner + 1 < corners.Count && mesh.IsClear(positionBeforeMove, corners[nextCorner + 1]))
            nextCorner++;
        else if (!mesh.IsClear(positionBeforeMove, positionBeforeMove + toCorner * MathF.Min(1, LookAheadDistance / distance)))
            isStale = true;
    }

    /// <summary>
    /// Notes how long others have blocked the agent. After a while it passes through them, or halts if its destination is near. Long vehicles
    /// wait longer, as they mostly find another way.
    /// </summary>
    internal void UpdateBlocked(Vector2 desiredVelocity, Vector2 movement, float seconds)
    {
        const float MaxHeldTime = 3;
        const float ArrivalRadius = 4;
        const float LongVehicleTimeFactor = 0.4f;
        var isHeld = Vector2.Dot(desiredVelocity, movement) < 0.25f * desiredVelocity.LengthSquared() * seconds;
        if (!isHeld)
            blockedSeconds = MathF.Max(0, blockedSeconds - seconds);
        else
            blockedSeconds += IsLong ? seconds * LongVehicleTimeFactor : seconds;

        if (blockedSeconds == 0 || desiredVelocity == default)
            passesThroughOthers = false;
        else if (blockedSeconds > MaxHeldTime && !passesThroughOthers)
        {
            var corners = plannedPath.cornerList;
            isHaltedByCrowd = nextCorner == corners.Count - 1 && Vector3.Distance(positionBeforeMove, corners[nextCorner]) < ArrivalRadius;
            passesThroughOthers = !isHaltedByCrowd;
        }
    }

    internal bool Passes(Bounds bounds)
    {
        for (var i = Math.Max(nextCorner, 1); i < plannedPath.cornerList.Count; i++)
        {
            var from = plannedPath.cornerList[i - 1];
            var to = plannedPath.cornerList[i];
            if (new Bounds(Vector3.Min(from, to), Vector3.Max(from, to)).Touches(bounds))
                return true;
        }

        return false;
    }

    /// <summary>Turns the agent towards its way, by at most this many degrees.</summary>
    internal void Turn(Vector2 direction, float max)
    {
        var forward = Owner.Forward;
        var angle = MathF.Atan2(direction.X * forward.Z - direction.Y * forward.X, direction.X * forward.X + direction.Y * forward.Z);
        if (MathF.Abs(angle) > 1e-3f)
            Owner.Rotation = Engine.Turn.Yaw(Math.Clamp(angle * (180 / MathF.PI), -max, max)) * Owner.Rotation;
    }

    static Vector2 Flat(Vector3 vector) => new(vector.X, vector.Z);
}
