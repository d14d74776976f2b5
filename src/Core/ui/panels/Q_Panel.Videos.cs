namespace Kestrova;

public abstract partial class Q_Panel
{
    const string LoadingOverlay = "LoadingOverlay_UGUI";

    /// Whether there is a video to watch for a reward; on wish the player is told that there is none.
    protected static bool ISVideoAddAvailable(string placement, bool isShowNoVideo)
    {
        if (AdMediationManager.IsVideoAdAvailable(placement))
            return true;
        RUDID_PanelManager.DeactivatePopUp(LoadingOverlay);
        if (!isShowNoVideo)
            return false;
        BackButtonHandler.BackButtonEnabled = true;
        D_Panel_SimpleOk.Open("Label_AdNotAvailable", "Label_AdNotAvailableDesc");
        return false;
    }

    /// Shows a video and pays for watching it.
    protected void IronSourceRewardVedio(string placement, CurrencyType currency, int amount)
    {
        CallFunction(PanelFunctions.DeactivatePopUp, LoadingOverlay);
        AdMediationManager.ShowVideoAd(placement, _ =>
        {
            PersistentDataManager.AdjustCurrency(currency.ToString(), amount);
            PersistentDataManager.GowAdjustCurrency(currency.ToString(), amount, "Ironsource", "Ironsource", -1);
            D_panel_GetAddReward.SetPopUpInformation(LocalizationPlatform.GetTranslatedText("Label_YouHaveEarned"),
                $"{amount}", currency);
            RUDID_PanelManager.ActivatePopUp("GetAddRewardPopUp_UGUI");
        });
    }
}
