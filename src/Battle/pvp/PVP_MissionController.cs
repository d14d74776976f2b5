namespace Kestrova;

/// Stands in every mission's scene. It does nothing, and nothing uses it.
public sealed class PVP_MissionController : Component;
