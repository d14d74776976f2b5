namespace Kestrova;

/// <summary>Steps of the lessons in missions.</summary>
public enum eINGAME_STATE
{
    None = -1, First_DragToAim, First_Fire, First_OverHeat, Camera_Controller,

    /// <summary>The player turns to the next enemy outside the picture, by the mark at the picture's edge.</summary>
    Diamond_Navigation,

    First_Flare, Call_AirStrike,

    /// <summary>No step is left. Not the number of steps.</summary>
    Max = 40,
}
