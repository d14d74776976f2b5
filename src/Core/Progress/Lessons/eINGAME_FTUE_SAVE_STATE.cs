namespace Kestrova;

/// <summary>Hints given during missions.</summary>
public enum eINGAME_FTUE_SAVE_STATE { NONE = -1, First_Mission, Second_Mission, OverHeat, Diamond_Click, Flares, Air_Strike, MAX }
