namespace Kestrova;

/// <summary>What units can see. Everything solid is in the way; trigger areas and shots are not.</summary>
static class Sight
{
    public static readonly uint Mask = Layers.AllBut("Trigger", "TriggerProj", "APS_Trigger",
        "TeamAllyProj", "TeamEnemyProj", "TeamRudidProj", "CounterProj", "SAMProj", "SAMProjCountered");

    /// <summary>Finds where a unit is, to measure or aim: an aircraft flies above its <see cref="SceneObject.Position"/>.</summary>
    public static Vector3 GetAirOrGroundPosition(SceneObject unit) =>
        unit.Get<FlightSimulation>() != null && unit.Get<BoxCollider>() is { } box
            ? unit.Position + new Vector3(0, box.Centre.Y, 0)
            : unit.Position;

    /// <summary>Finds the middle of a unit's body: a line from foot to foot would end in the grass.</summary>
    public static Vector3 MiddleOf(SceneObject unit) =>
        unit.Get<ShapeCollider>() is { } body ? unit.ToWorld(body.Centre) : unit.Position;

    /// <summary>Finds what stands between a point and a unit; null when the way is free.</summary>
    public static SceneObject? FindObstacle(Vector3 from, SceneObject target, uint mask)
    {
        var toTarget = MiddleOf(target) - from;
        return Physics.Raycast(from, toTarget, out var hit, toTarget.Length(), mask) && hit.Object != target ? hit.Object : null;
    }

    /// <summary>Finds how far ahead of a unit a shot has to aim: at most half of the shot's way, as a target faster than the shot would send it astray.</summary>
    public static Vector3 LeadOf(SceneObject target, Vector3 toTarget, float speed)
    {
        var ahead = LeadOf(target, toTarget.Length() / MathF.Max(1, speed));
        return ahead * MathF.Min(1, toTarget.Length() / 2 / MathF.Max(0.01f, ahead.Length()));
    }

    /// <summary>Finds how far a unit will have moved when a shot reaches it.</summary>
    public static Vector3 LeadOf(SceneObject target, float flightTime)
    {
        if (target.Get<MockRigidBodyScript>() is { } moving)
            return moving.GetHeading() * moving.m_VelocityMag * flightTime;

        return target.Get<Body>() is { } body ? target.Forward * body.Velocity.Length() * flightTime : default;
    }
}
