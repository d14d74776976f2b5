namespace Kestrova;

/// <summary>Lessons in missions. The save holds which of them are done.</summary>
public enum eINGAME_FTUE_SAVE_STATE
{
    NONE = -1, First_Mission, Second_Mission, OverHeat,

    /// <summary>The marks at the picture's edge, which lead to enemies outside it.</summary>
    Diamond_Click,

    Flares, Air_Strike, MAX,
}
