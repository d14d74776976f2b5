namespace Kestrova;

/// Shows ads where the game has a place for one.
public static class Rudid_AdManager
{
    public static void ShowInterstitial(AdPlacements placement) { }
}
