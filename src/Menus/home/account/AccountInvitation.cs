namespace Kestrova;

/// <summary>
/// Invites players to connect a Zuvez account: after the second mission, and then at every third visit of the menu, until they have
/// one or have said no for good.
/// </summary>
[Templates]
public sealed class AccountInvitation : PopUpBase
{
    public const string Name = "FacebookIntroPopup_UGUI";
    public const string Sure = "FacebookNoPopup_UGUI";
    const string IsDone = "DontShowFBIntroAgain";
    const string HasInvited = "FBPromptFifthMission";
    const string Visits = "TimesLoggedInForFB";
    const int VisitsUntilPrompt = 3;

    static readonly Template first = View(Name, "Label_Account_Invite", (answers, it) =>
        {
            answers.Button("Label_Later", key: Key.Escape).Clicked = () => it.Leave(() => Report("Later"));
            answers.Button("Label_RateThisAppNoButton", key: Key.N).Clicked = () => it.Leave(() => RUDID_PanelManager.ActivatePopUp(Sure));
        });
    static readonly Template second = View(Sure, "Label_Account_Sure", (answers, it) =>
            answers.Button("Label_RateThisAppNoButton", key: Key.Escape).Clicked = () => it.Leave(() => Prefs.Set(IsDone, 1)));

    static Template View(string name, string text, Action<SceneObject, AccountInvitation> refuse) => new(RUDID_PanelManager.Templates + name, o =>
    {
        var it = o.Add<AccountInvitation>();
        var panel = o.Popup("Label_Cloud_Save", name == Name ? 1080 : 720);
        panel.Paragraph(text, Look.Text);
        panel.Rewards(AccountReward.Items);
        var answers = panel.Answers();
        refuse(answers, it);
        answers.Button("Label_Account_Connect", kind: ButtonKind.Main, key: Key.Enter).Grow().Clicked = () => it.Leave(() =>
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
    public static bool Offer()
    {
        if (PersistentDataManager.PlayerConnectedToFacebook() || Prefs.Has(IsDone) || Prefs.Has(AccountConnection.Known) || OnlineServices.Url == "")
            return false;

        var isFirst = !Prefs.Has(HasInvited) && PersistentDataManager.CheckMissionComplted(StaticDataFinder.GetMission(Mission.Story_T1_M2));
        var visits = Prefs.GetInt(Visits) + 1;
        Prefs.Set(Visits, isFirst || visits >= VisitsUntilPrompt ? 0 : visits);
        if (isFirst)
            Prefs.Set(HasInvited, 1);
        else if (visits < VisitsUntilPrompt)
            return false;

        RUDID_PanelManager.ActivatePopUp(Name);
        return true;
    }
}
