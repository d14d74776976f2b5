namespace Kestrova;

/// That of an event which players fly in matches.
public sealed class PVPModeData : BaseModeData;
