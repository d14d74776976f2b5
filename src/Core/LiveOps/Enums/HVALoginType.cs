namespace Kestrova;

/// <summary>Nothing in the game uses this. What the progress was found by.</summary>
public enum HVALoginType { Device_ID_Progression = 1, FB_ID_Progression }
