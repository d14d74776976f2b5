namespace Kestrova;

/// Starts the game over, with or without the player's progress.
public sealed class ResetAndDestroy : LastingManager<ResetAndDestroy>
{
    const string UserId = "current_logged_in_user_id", UserKey = "current_logged_in_skey";

    /// What a device remembers of its player even when all progress goes.
    static readonly string[] kept =
    [
        "SideLoadingVersion", "HasEverLoggedIntoFB", "DontShowFBIntroAgain", "GameStaticDataHash",
        "FirstTimeGooglePlayPopUp", "FirstTimeGPSWarning",
    ];

    /// Deletes all progress, here and on the server, if the player really wants that.
    public void BeginReset() =>
        D_Panel_SimpleYesNo.Open("Label_ClearPrefs", "Label_ConfirmClear", ClearDataFromServer, yesLabel: "Label_Delete",
            isDangerous: true);

    void ClearDataFromServer() => ClearUserDataFromServer.Execute(
        ClearPersonalAndReset, () => D_Panel_SimpleOk.Open("Label_RequireNetTitle", "Label_RequireNetDesc"));

    public void ClearPersonalAndReset()
    {
        ClearDeviceData(true);
        LoadAndDestroy();
    }

    public void ClearDeviceData(bool bWithFBLogout)
    {
        if (bWithFBLogout)
            FacebookManager.Logout();
        Clear(kept);
        Prefs.Set("EulaPopUp", Loader.isEulaPopUp ? 0 : 1);
        HV_AsyncController.LogOut(bWithFBLogout);
    }

    /// Makes room for the progress of another player. Whoever is logged in stays so.
    public void ClearDeviceDataBeforeLoad(string playerId, bool bWithFBLogout)
    {
        var (user, key) = (Prefs.GetText(UserId), Prefs.GetText(UserKey));
        ClearDeviceData(bWithFBLogout);
        PersistentDataManager.gameMode = GameMode.ChallengMode;
        Prefs.Set(UserId, user);
        Prefs.Set(UserKey, key);
        Prefs.Set("current_player_id", playerId);
    }

    static void Clear(string[] except)
    {
        foreach (var key in Prefs.AllKeys.Except(except))
            Prefs.Delete(key);
    }

    /// Begins the start anew. Only what stands under a root named after the plugins lives on.
    public void LoadAndDestroy()
    {
        BackButtonHandler.BackButtonEnabled = true;
        PersistentDataManager.SetGameLoaded();
        foreach (var root in Game.Current.Roots.Reverse().ToArray())
            if (root != Owner && !root.Name.Contains("Q_Plugins"))
                root.DestroyNow();
        StaticAchievementManager.ClearManagers();
        Scene.Load("bootstrap");
        Owner.Destroy();
    }
}
