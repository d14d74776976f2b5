namespace Kestrova;

/// Repairs drones while time passes.
public sealed class RudidRepairController : LastingManager<RudidRepairController>
{
    /// Better armour helps a drone under repair too.
    public void UpdateRudidHealthOfUpgrade(string rudidPK) { }
}
