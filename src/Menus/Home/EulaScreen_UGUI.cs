namespace Kestrova;

/// <summary>What a new player has to accept before the game begins.</summary>
public sealed partial class EulaScreen_UGUI : BootStripBase
{
    /// <summary>Preference that is set once the player has accepted.</summary>
    public const string AcceptedKey = "EulaPopUp";

    protected override void OnStarted()
    {
        HVProgressBar.HideProgressBar();
        Rudid4HVA.FTUEHVAWithOut("FTUE_TOS");   // reports the step without the player's progress
    }

    /// <summary>Esc doesn't close the screen: a note says that there is no way back.</summary>
    protected override void OnFrame()
    {
        if (Q_StateManager.self?.CurrentActivePopup == Owner && Keys.TakePress(Key.Escape))
            PersistentDataManager.ShowToastMethod();
    }

    public void EulaTermsServices() => UGUI.EulaTermsServices();
    public void EulaEndUser() => EulaPopUp_UGUI.Open("Label_EndUser", "Label_EndUserInfo");
    public void EulaPrivacyPolicy() => UGUI.EulaPrivacyPolicy();

    /// <summary>Opens the document that the pressed link names.</summary>
    void EulaFunction(string link)
    {
        switch (link)
        {
            case "Terms of Service":
                EulaTermsServices();
                break;
            case "End User License Agreement":
                EulaEndUser();
                break;
            case "Privacy Policy":
                EulaPrivacyPolicy();
                break;
        }
    }

    void ContinueWithAccount()
    {
        Loader.WantsToLogIn = true;
        EulaContinue();
    }

    public void EulaContinue()
    {
        Rudid4HVA.FTUEHVAWithOut("FTUE_TOS_Continue");
        Prefs.Set(AcceptedKey, 1);
        Loader.isEulaPopUp = false;
        HVProgressBar.ShowFrameProgressBar();
        RUDID_PanelManager.DeactivatePopUp(Owner);
    }
}
