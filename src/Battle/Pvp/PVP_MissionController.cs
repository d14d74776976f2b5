namespace Kestrova;

/// <summary>Stands in every mission's scene. It does nothing, and nothing uses it.</summary>
public sealed class PVP_MissionController : Component;
