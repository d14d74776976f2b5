namespace Kestrova;

/// <summary>Where units come into play.</summary>
static class SpawnPlace
{
    const float GroundCheckDistance = 10;
    const float GroundCheckHeight = 5;
    const float VehicleDropHeight = 0.5f;

    static readonly uint groundLayers = Layers.Mask("Ground", "Water");

    public static bool IsOccupied(Vector3 position, float room, bool includesCivilians)
    {
        foreach (var hit in Physics.Overlap(position, room))
            if (hit.Object.Tag is "Vehicle" or "Soldier" || (includesCivilians && hit.Object.Tag == "civilian"))
                return true;

        foreach (var hit in Physics.RaycastAll(position, -Vector3.UnitY, GroundCheckDistance))
            if (hit.Object.Tag is "Vehicle" or "Soldier")
                return true;

        return false;
    }

    /// <summary>Puts a unit on the ground, or on the sea.</summary>
    public static void SetDown(SceneObject unit)
    {
        if (unit.Get<Collider>() is not { } body
            || !Physics.Raycast(unit.Position + new Vector3(0, GroundCheckHeight, 0), -Vector3.UnitY, out var hit, GroundCheckDistance, groundLayers))
            return;

        // What drives by itself is dropped a little, so that its wheels don't start in the earth.
        var drives = unit.Tag == "Vehicle" && body.Body is { IsKinematic: false };
        var drop = drives ? body.Bounds.Extents.Y / 4 + VehicleDropHeight : 0;
        // The hull of an aircraft is high above its place.
        var originHeight = unit.Get<FlightSimulation>() is null ? unit.Position.Y - body.Bounds.Min.Y : 0;
        unit.WarpTo(unit.Position with { Y = hit.Point.Y + originHeight + drop });
    }
}
