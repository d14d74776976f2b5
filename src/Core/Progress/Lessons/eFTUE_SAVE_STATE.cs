namespace Kestrova;

/// <summary>
/// Chapters of the menu tutorial. The save names the running one, which begins again after a restart. Nothing uses `Default_…`: they keep the
/// numbers of the others.
/// </summary>
public enum eFTUE_SAVE_STATE
{
    NONE = -1,

    /// <summary>The first mission, before the menu teaches anything. Winning it ends this chapter.</summary>
    First_ImminentThreat,

    /// <summary>The menu's first lessons, after the first victory: they lead from the home screen to the next mission.</summary>
    ImminentThreat,

    First_WeaponUpgrade, First_Living_Hell, Default_1, Path_Selection,
    Tier_Unlock, Player_Profile, Default_2, Default_3, MAX,
}
