using HVPlugins.AdMediation;

namespace Kestrova;

public abstract partial class Q_Panel
{
    /// <summary>Whether there is a video to watch for a reward. If there is none and <paramref name="isShowNoVideo"/> is true, tells the player so.</summary>
    protected static bool ISVideoAddAvailable(string placement, bool isShowNoVideo)
    {
        if (AdMediationManager.IsVideoAdAvailable(placement))
            return true;

        RUDID_PanelManager.DeactivatePopUp(RUDID_PanelManager.LoadingOverlayName);
        if (isShowNoVideo)
            OpenNoVideoPopup();

        return false;
    }

    public static void OpenNoVideoPopup()
    {
        Rudid4HVA.VideoHVA(isShown: false);
        BackButtonHandler.BackButtonEnabled = true;
        D_Panel_SimpleOk.Open("Label_AdNotAvailable", "Label_AdNotAvailableDesc");
    }

    /// <summary>Shows a video, and calls <paramref name="pay"/> once if it was watched to its end. Tells the player if it can't be shown.</summary>
    protected static void WatchVideo(string placement, Action<AdRequestInfo> pay)
    {
        Rudid4HVA.VideoHVA(isShown: true);
        AdMediationManager.ShowVideoAd(placement, info =>
        {
            HVAdjustSDKManager.AdEvent(AdType.AD_REWARD_VIDEO, placement);
            if (info is { IsRequestSuccessfull: true, ShouldReleaseReward: true })
                pay(info);
            else if (info.IsRequestFailed)
                OpenNoVideoPopup();
        });
    }

    /// <summary>Shows a video, and pays the player <paramref name="amount"/> of the currency if they watch it to its end.</summary>
    protected void IronSourceRewardVedio(string placement, CurrencyType currency, int amount)
    {
        CallFunction(PanelFunctions.DeactivatePopUp, RUDID_PanelManager.LoadingOverlayName);
        WatchVideo(placement, _ =>
        {
            PersistentDataManager.AdjustCurrency($"{currency}", amount);
            PersistentDataManager.GowAdjustCurrency($"{currency}", amount, "Ironsource", "Ironsource", m_source_qty: -1);   // only reports it: one video was spent
            D_panel_GetAddReward.SetPopUpInformation(LocalizationPlatform.GetTranslatedText("Label_YouHaveEarned"), $"{amount}", currency);
            RUDID_PanelManager.ActivatePopUp(D_panel_GetAddReward.Name);
        });
    }
}
