namespace Kestrova;

/// Stands in every mission's scene, for what a match may want to keep there.
public sealed class PVP_MissionController : Component;
