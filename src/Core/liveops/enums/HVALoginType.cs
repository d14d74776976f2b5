namespace Kestrova;

/// What the progress was found by.
public enum HVALoginType { Device_ID_Progression = 1, FB_ID_Progression }
