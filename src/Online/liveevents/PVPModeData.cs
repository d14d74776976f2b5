namespace Kestrova;

/// The settings of an event that is flown in matches.
public sealed class PVPModeData : BaseModeData;
