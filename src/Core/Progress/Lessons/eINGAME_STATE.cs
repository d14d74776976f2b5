namespace Kestrova;

/// <summary>Steps of the lessons in missions.</summary>
public enum eINGAME_STATE { None = -1, First_DragToAim, First_Fire, First_OverHeat, Camera_Controller, Diamond_Navigation, First_Flare, Call_AirStrike, Max = 40 }
