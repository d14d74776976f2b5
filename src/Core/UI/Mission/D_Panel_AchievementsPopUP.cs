namespace Kestrova;

/// <summary>Counts what the player has achieved, and can tell their friends.</summary>
public sealed partial class D_Panel_AchievementsPopUP : Q_Panel
{
    protected override void OnStarted() => After(1.5f, ShowAd);

    void ShowAd() => Rudid_AdManager.Instance.ShowInterstitial(AdPlacements.profile);

    /// <summary>Shares a text about the player's achievements.</summary>
    void OnFaceBookClick() => CallFunction(PanelFunctions.FaceBookPost, "AchievementsPost");
}
