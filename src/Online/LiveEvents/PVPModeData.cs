namespace Kestrova;

/// <summary>Nothing in the game uses this. The settings of an event that is flown in matches.</summary>
public sealed class PVPModeData : BaseModeData;
