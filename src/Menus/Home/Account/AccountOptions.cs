/*
 * Offers to sync the account or to log out of it. Both go through Save, which writes the game to
 * the server unless TryOpenQuestion finds something that the player must answer first. What
 * follows a save, the toast or the logout itself, is passed in as an action.
 */
namespace Kestrova;

/// <summary>What players can do with the Zuvez account that they play with.</summary>
[InitializedAtStart]
public sealed class AccountOptions : PopUpBase
{
    public const string Name = "AccountOptions_UGUI";

    static readonly Template view = new(RUDID_PanelManager.TemplateFolder + Name, o =>
    {
        var dialog = o.Add<AccountOptions>();
        var panel = o.Popup(FacebookManager.Account?.Name ?? "Label_Cloud_Save", 1080);
        panel.Paragraph("Label_SyncOrLogoutDesc", Look.PrimaryText);
        var answers = panel.Answers();
        answers.Button("Label_Close", key: Key.Escape).Clicked = () => dialog.OnExit();
        answers.Button("Label_Logout", key: Key.L).Clicked = () => dialog.Leave(AskToLogOut);
        answers.Button("Label_Sync", kind: ButtonKind.Main, key: Key.Enter).Grow().Clicked = () => dialog.Leave(() =>
            Save(() => NativeOverlays.Instance.ShowToast("Label_SyncSaveSuccessfulDesc", Look.ToastTime, isGood: true)));
    });

    void Leave(Action next)
    {
        OnExit();
        next();
    }

    /// <summary>
    /// When a question opens, done is dropped and not kept for later: the player has to choose the
    /// sync or the logout again.
    /// </summary>
    static void Save(Action done)
    {
        if (!TryOpenQuestion())
            PopupSpawner.WaitFor("SyncGame", GameSync.SaveGameOnServer, done, () =>
            {
                // The failed attempt may have brought up a difference or an ended session. Then
                // that question takes the place of the general error.
                if (!TryOpenQuestion())
                    D_Panel_SimpleOk.Open("Label_FailedSyncTitle", "Label_FailedSyncDesc", backKeyAnswers: true);
            });
    }

    /// <summary>True when the account needs an answer first. Opens the popup that asks for it.</summary>
    static bool TryOpenQuestion()
    {
        if (CloudSave.Instance?.Difference is { } difference)
            ProgressComparison.Open(difference);
        else if (CloudSave.IsSignedOut)
            AccountPopup.SignInAgain();
        else
            return false;

        return true;
    }

    /// <summary>
    /// The logout runs as the done step of Save, so a failed save leaves the player logged in with
    /// nothing lost.
    /// </summary>
    static void AskToLogOut() => D_Panel_SimpleYesNo.Open("Label_Logout", "Label_LoggingOutDesc", () => Save(() =>
    {
        Rudid_Analytics_Adapter.TrackFacebookEvent("FB_Logout");
        PersistentDataManager.SetPlayerLoggedOutOfFacebook();
        ResetAndDestroy.Instance.LeaveAccount();
    }), yesLabel: "Label_Logout", isDangerous: true);
}
