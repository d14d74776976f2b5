namespace Kestrova;

/// Repairs drones while time passes.
public sealed class RudidRepairController : LastingManager<RudidRepairController>;
