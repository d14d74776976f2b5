namespace Kestrova;

/// <summary>The lessons that missions teach, not states of a save. The save holds which of them are done.</summary>
public enum eINGAME_FTUE_SAVE_STATE
{
    NONE = -1, First_Mission, Second_Mission, OverHeat,

    /// <summary>The marks at the picture's edge, which lead to enemies outside it.</summary>
    Diamond_Click,

    Flares, Air_Strike, MAX,
}
