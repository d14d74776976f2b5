namespace Kestrova;

/// <summary>Asks once, while the game starts, whether another build is on offer. The start waits for the player's answer.</summary>
public sealed class ForceUpdateManager
{
    const string PopUp = "ForceUpdatePopUp_UGUI";

    public bool m_GameUpdateCheckCompleted { get; private set; }

    public void InitForceUpdate() => CallBackGameUpdateRecieved(HVGameUpdateManager.CheckForGameUpdate());

    public void CallBackGameUpdateRecieved(GameUpdateConfigData? a_forceUpdateData)
    {
        if (a_forceUpdateData is not { IsVersionChanged: true } update)
        {
            m_GameUpdateCheckCompleted = true;
            return;
        }

        NativeBGImageManager.HideAndDestroyImage();
        ForceUpdatePopUp_UGUI.SetPopUpInformation("Label_Title_ForceUpdate", "Label_Body_ForceUpdate",
            HVGameUpdateManager.OpenAppStore, update.IsForceUpdate ? Game.Current.Quit : NoResponse,
            update.IsForceUpdate ? "Label_Quit" : "Label_Skip", "Label_Update",
            $"{update.CurrentBuildVersion}|{update.NewVersion}");
        RUDID_PanelManager.ActivatePopUp(PopUp);
    }

    /// <summary>Goes on without the update. The next start asks again.</summary>
    void NoResponse() => m_GameUpdateCheckCompleted = true;
}
