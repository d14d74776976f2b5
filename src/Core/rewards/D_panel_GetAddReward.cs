namespace Kestrova;

/// Shows what the player was paid for watching a video.
public static class D_panel_GetAddReward
{
    public static void SetPopUpInformation(string title, string amount, CurrencyType currency) { }
}
