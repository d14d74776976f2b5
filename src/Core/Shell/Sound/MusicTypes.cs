namespace Kestrova;

public enum MusicTypes
{
    None, MainMenu, InGame_Imminent, InGame_LivingHell, ResultsScreenWin, ResultsScreenLose, PVP_BG_Music,
}
