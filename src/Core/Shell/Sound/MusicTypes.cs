namespace Kestrova;

public enum MusicTypes
{
    None, MainMenu, InGame_Imminent, InGame_LivingHell, ResultsScreenWin, ResultsScreenLose,

    /// <summary>The music of the menus before and after a match. The match itself has the battle's music.</summary>
    PVP_BG_Music,
}
