namespace Kestrova;

/// Nothing in the game uses this. The settings of an event that is flown in matches.
public sealed class PVPModeData : BaseModeData;
