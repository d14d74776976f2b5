/*
 * Builds two popups from one view builder: an invitation to connect an account, and a second one
 * that asks again when the player refuses. TryOpen decides from saved preferences whether the
 * first is due, and counts visits. The answers go through Leave, which closes the current popup
 * before the next step runs. A refusal in the second popup sets the key that stops further
 * invitations.
 */
namespace Kestrova;

/// <summary>
/// Invites players to connect a Zuvez account: after the second mission, and then at every third visit of the menu, until they have
/// one or have said no for good.
/// </summary>
[InitializedAtStart]
public sealed class AccountInvitation : PopUpBase
{
    public const string Name = "FacebookIntroPopup_UGUI";
    public const string ConfirmationName = "FacebookNoPopup_UGUI";
    public const string IsDoneKey = "DontShowFBIntroAgain";
    const string HasInvitedKey = "FBPromptFifthMission";
    public const string VisitsKey = "TimesLoggedInForFB";
    const int VisitsUntilPrompt = 3;

    static readonly Template first = CreateView(Name, "Label_Account_Invite", (answers, invitation) =>
        {
            answers.Button("Label_Later", key: Key.Escape).Clicked = () => invitation.Leave(() => Report("Later"));
            answers.Button("Label_RateThisAppNoButton", key: Key.N).Clicked = () => invitation.Leave(() => RUDID_PanelManager.ActivatePopUp(ConfirmationName));
        });
    /// <summary>
    /// Escape refuses for good here, while in the first popup it only postpones.
    /// </summary>
    static readonly Template second = CreateView(ConfirmationName, "Label_Account_Sure", (answers, invitation) =>
            answers.Button("Label_RateThisAppNoButton", key: Key.Escape).Clicked = () => invitation.Leave(() => Prefs.Set(IsDoneKey, 1)));

    static Template CreateView(string name, string text, Action<SceneObject, AccountInvitation> addRefusal) => new(RUDID_PanelManager.TemplateFolder + name, o =>
    {
        var invitation = o.Add<AccountInvitation>();
        var panel = o.Popup("Label_Cloud_Save", name == Name ? 1080 : 720);
        panel.Paragraph(text, Look.PrimaryText);
        panel.Rewards(AccountReward.Items);
        var answers = panel.Answers();
        addRefusal(answers, invitation);
        answers.Button("Label_Account_Connect", kind: ButtonKind.Main, key: Key.Enter).Grow().Clicked = () => invitation.Leave(() =>
        {
            Report("Login");
            AccountPopup.Connect();
        });
    });

    static void Report(string answer) => Rudid_Analytics_Adapter.TrackParamaterizedEvent("Facebook_Login_PopUp", answer);

    void Leave(Action next)
    {
        OnExit();
        next();
    }

    /// <summary>Counts a visit of the menu, and invites when it is time. False when it isn't.</summary>
    public static bool TryOpen()
    {
        // These checks come before the counter, so visits that end here aren't counted.
        if (PersistentDataManager.PlayerConnectedToFacebook() || Prefs.Has(IsDoneKey) || Prefs.Has(AccountConnection.KnownAccountsKey) || OnlineServices.Url == "")
            return false;

        var isFirst = !Prefs.Has(HasInvitedKey) && PersistentDataManager.CheckMissionComplted(StaticDataFinder.GetMission(Mission.Story_T1_M2));
        // From a stored 0, two visits store 1 and 2 and return false; the third reaches 3, stores
        // 0 and opens the popup. The first invitation also stores 0, so a full three visits pass
        // before the next.
        var visits = Prefs.GetInt(VisitsKey) + 1;
        Prefs.Set(VisitsKey, isFirst || visits >= VisitsUntilPrompt ? 0 : visits);
        if (isFirst)
            Prefs.Set(HasInvitedKey, 1);
        else if (visits < VisitsUntilPrompt)
            return false;

        RUDID_PanelManager.ActivatePopUp(Name);
        return true;
    }
}
