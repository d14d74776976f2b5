namespace Kestrova;

/// <summary>Nothing in the game uses this. By which id the progress was found.</summary>
public enum HVALoginType { Device_ID_Progression = 1, FB_ID_Progression }
