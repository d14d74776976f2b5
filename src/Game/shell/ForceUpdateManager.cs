namespace Kestrova;

/// Asks once, while the game starts, whether another build is on offer. The start waits until it may go on.
public sealed class ForceUpdateManager
{
    public bool m_GameUpdateCheckCompleted { get; private set; }

    public void InitForceUpdate()
    {
        var offer = HVGameUpdateManager.CheckForGameUpdate();
        if (!offer.IsVersionChanged)
        {
            GoOn();
            return;
        }
        NativeBGImageManager.HideAndDestroyImage();
        if (offer.IsForceUpdate)
            ForceUpdatePopUp_UGUI.Open("Label_Body_ForceUpdate", "Label_Update", HVGameUpdateManager.OpenAppStore,
                "Label_Quit", Game.Current.Quit, mayBeRefused: false);
        else
            ForceUpdatePopUp_UGUI.Open("Label_Body_ForceUpdate", "Label_Update", HVGameUpdateManager.OpenAppStore,
                "Label_Skip", GoOn, mayBeRefused: true);
    }

    void GoOn() => m_GameUpdateCheckCompleted = true;
}
