namespace Kestrova;

/// <summary>Starts the game over, with or without the player's progress.</summary>
public sealed class ResetAndDestroy : LastingManager<ResetAndDestroy>
{
    const string UserIdKey = BackendManager.LoggedInUserIdKey;
    const string SessionKeyPreference = BackendManager.SessionKeyPreference;

    /// <summary>Nothing sets this mark, but a reset keeps it for players who have it.</summary>
    const string SeenWarningKey = "FirstTimeGPSWarning";

    /// <summary>Nothing sets this mark, but a reset keeps it for players who have it.</summary>
    const string SeenPopUpKey = "FirstTimeGooglePlayPopUp";

    /// <summary>What a device remembers of its player even when all progress goes.</summary>
    static readonly string[] keptKeys =
    [
        "SideLoadingVersion", AccountConnection.KnownAccountsKey, FacebookManager.Key, "GameStaticDataHash", EulaScreen_UGUI.AcceptedKey,
        AccountInvitation.IsDoneKey, SeenWarningKey, SeenPopUpKey,
    ];

    /// <summary>What the player has set for this machine, whatever is played on it.</summary>
    static string[] MachineSettingKeys =>
        [.. LocalizationPlatform.PreferenceKeys, .. MyAudioSettings.PreferenceKeys,
            QualityCheck.DetailKey, CanvasHUDHeader.ShowChallengesKey, PersistentDataManager.InstallTimeKey];

    /// <summary>Deletes all progress, here and on the server, if the player really wants that.</summary>
    public void BeginReset() =>
        D_Panel_SimpleYesNo.Open("Label_ClearPrefs", "Label_ConfirmClear", ClearDataFromServer, yesLabel: "Label_Delete",
            isDangerous: true);

    void ClearDataFromServer()
    {
        if (ClearUserDataFromServer.IsNeeded && CloudSave.IsSignedOut)
            AccountPopup.SignInAgain("Label_SignIn_ToDelete", ClearDataFromServer);
        else
            PopupSpawner.WaitFor("Label_PleaseWait", ClearUserDataFromServer.Execute, ClearPersonalAndReset,
                () => D_Panel_SimpleOk.Open("Label_RequireNetTitle", "Label_RequireNetDesc"), () => CloudSave.Instance?.StopDeletion());
    }

    public void ClearPersonalAndReset() => ClearAndReset([]);

    /// <summary>Keeps flights that the services haven't confirmed, for players who come back to their account.</summary>
    public void LeaveAccount() => ClearAndReset(EventManager.FlightKeys);

    void ClearAndReset(IEnumerable<string> flightKeys)
    {
        LogOut(bWithFBLogout: true);
        DestroyOthers();   // first: managers save as they go, which would bring the progress back
        ClearPrefs([.. keptKeys, .. MachineSettingKeys, .. flightKeys]);
        PersistentDataManager.Unload();
        StartAgain();
    }

    public void ClearDeviceData(bool bWithFBLogout)
    {
        LogOut(bWithFBLogout);
        ClearPrefs(keptKeys);
    }

    /// <summary>Makes room for the progress of another player, who stays logged in.</summary>
    public void ClearDeviceDataBeforeLoad(string playerId, bool bWithFBLogout)
    {
        var (user, session) = Prefs.Has(UserIdKey) ? (Prefs.GetText(UserIdKey), Prefs.GetText(SessionKeyPreference)) : ("", "");
        LogOut(bWithFBLogout);
        ClearPrefs([.. keptKeys, .. MachineSettingKeys, .. EventManager.FlightKeys, UserIdKey, SessionKeyPreference, ProgressChoice.Key]);
        PersistentDataManager.gameMode = GameMode.ChallengMode;
        Prefs.Set(UserIdKey, user);
        Prefs.Set(SessionKeyPreference, session);
        Prefs.Set(BackendManager.PlayerIdKey, playerId);
    }

    /// <summary>Restarts the game with the progress that is there. Destroys only scene objects.</summary>
    public void LoadAndDestroy()
    {
        DestroyOthers();
        StartAgain();
    }

    static void LogOut(bool bWithFBLogout)
    {
        if (bWithFBLogout && FacebookManager.LoggedIn)
            FacebookManager.Logout();

        HV_AsyncController.LogOut(bWithFBLogout);
    }

    /// <summary>Deletes all other preferences. Deleting all and writing these back would lose them if the game is killed in between.</summary>
    static void ClearPrefs(string[] except)
    {
        Reminders.Clear();
        foreach (var key in Prefs.AllKeys.Except(except))
            Prefs.Delete(key);

        // Marks of what the player has seen. They stay set, whatever their old values.
        foreach (var mark in new[] { AccountInvitation.IsDoneKey, SeenWarningKey }.Where(Prefs.Has))
            Prefs.Set(mark, 1);

        if (Prefs.Has(SeenPopUpKey))
            Prefs.Set(SeenPopUpKey, "Done");

        var hasAcceptedTerms = !Loader.isEulaPopUp;
        Prefs.Set(EulaScreen_UGUI.AcceptedKey, hasAcceptedTerms ? 1 : 0);
        PersistentDataManager.StopSaving();   // or what is still loaded would come back
    }

    /// <summary>Destroys all other roots, except those named after the plugins.</summary>
    void DestroyOthers()
    {
        foreach (var root in Game.Current.Roots.Reverse().ToArray())
            if (root != Owner && !root.Name.Contains("Q_Plugins"))
                root.DestroyNow();

        StaticAchievementManager.ClearManagers();
    }

    void StartAgain()
    {
        BackButtonHandler.BackButtonEnabled = true;
        Time.Scale = 1;   // the game may have been paused
        PersistentDataManager.SetGameLoaded();
        Scene.Load("bootstrap");
        Owner.Destroy();
    }
}
