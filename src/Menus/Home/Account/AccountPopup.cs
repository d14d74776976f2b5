/*
 * Builds one form that serves three cases: signing in again, entering an account the player
 * already has, and connecting one that may be new. An Inputs record carries the texts, the call
 * that signs in and the step after success, so Build and Send are the same for each. Refresh runs
 * in every frame and decides which buttons are usable. Send checks that again, marks the request
 * as running, and passes on one callback for success and one for failure.
 */
namespace Kestrova;

/// <summary>Asks for the name and the password of the player's Zuvez account.</summary>
[InitializedAtStart]
public sealed class AccountPopup : PopUpBase
{
    public const string Name = "AccountPopup_UGUI";

    const int MinNameLength = 3;
    const int MinPasswordLength = 6;

    delegate void SignInAction(string name, string password, bool isNew, Action done, Action<string> onFailed);

    /// <summary>
    /// MayBeNew set to false hides the create button and makes signing in the main answer, whatever
    /// the preferences say.
    /// </summary>
    sealed record Inputs(string Title, string Note, bool MayBeNew, SignInAction SignIn, Action OnSignedIn);

    /// <summary>
    /// The flag for a new account is ignored, as this form only signs in. Name and password are
    /// remembered after success, before done closes the popup.
    /// </summary>
    static readonly Inputs signInAgainInputs = new("SESSION_EXPIRED_TITLE", "Label_Sign_Up", MayBeNew: false,
        (name, password, _, done, onFailed) => CloudSave.Instance!.SignInAgain(name, password, () =>
        {
            AccountConnection.Remember(name, password);
            done();
        }, onFailed), () => { });

    static readonly Inputs haveAccountInputs = new("Label_Account_Have", "Label_Account_HaveNote", MayBeNew: false, AccountConnection.Connect, AccountReward.Welcome);

    /// <summary>
    /// Static fields are initialised in the order of the text, so the inputs must stand above the
    /// popups that take them. Further down they would still be null here.
    /// </summary>
    static readonly Popup<Inputs> popup = new(Name, Build, signInAgainInputs);
    static readonly Popup<Inputs> haveAccountPopup = new(RUDID_PanelManager.HaveAccountPopupName, Build, haveAccountInputs);

    static void Build(SceneObject o, Inputs inputs)
    {
        var dialog = o.Add<AccountPopup>(p => p.inputs = inputs);
        var panel = o.Popup(inputs.Title, inputs.MayBeNew ? 1080 : 720);
        panel.Paragraph(inputs.Note, Look.SecondaryText);
        dialog.name = panel.Input("Name", "Label_AccountName");
        dialog.password = panel.Input("Password", "Label_Password");
        dialog.password.IsSecret = true;
        dialog.name.Submitted = _ => Game.Current.Canvases.Focus(dialog.password);
        dialog.password.Submitted = _ => dialog.Send(dialog.IsNewcomer);
        dialog.problem = panel.IconText("warning", "", Look.Bad, Font.Lead, Look.PrimaryText);
        dialog.leaveButton = panel.Button("Label_Account_Leave");
        dialog.leaveButton.Clicked = dialog.AskToLeave;
        dialog.leaveButton.Owner.Active = false;
        var answers = panel.Answers();
        answers.Button("Label_NotNow", key: Key.Escape).Clicked = () => dialog.OnExit();
        // The main answer is added last, after the other one. For a newcomer it creates an
        // account, otherwise it signs in; the tuple below sorts the two buttons back into their
        // fields.
        var other = AddAnswer(!dialog.IsNewcomer);
        var main = AddAnswer(dialog.IsNewcomer);
        (dialog.createButton, dialog.signInButton) = dialog.IsNewcomer ? (main, other) : (other, main);
        dialog.createButton.Owner.Active = inputs.MayBeNew;
        dialog.Refresh();

        Button AddAnswer(bool isNew)
        {
            var label = isNew ? "Label_Account_New" : "Label_SignIn";
            var button = isNew == dialog.IsNewcomer ? answers.Button(label, kind: ButtonKind.Main, key: Key.Enter).Grow() : answers.Button(label);
            button.Clicked = () => dialog.Send(isNew);
            return button;
        }
    }

    Inputs inputs = null!;
    InputField name = null!;
    InputField password = null!;
    Text problem = null!;
    Button signInButton = null!;
    Button createButton = null!;
    Button leaveButton = null!;
    bool isAsking;

    /// <summary>Nobody has ever connected on this machine: the player is most likely here to make an account.</summary>
    bool IsNewcomer => inputs.MayBeNew && !Prefs.Has(AccountConnection.KnownAccountsKey);

    /// <summary>Signs players in to their account again, when it has ended their session.</summary>
    public static void SignInAgain() => popup.Open(CloudSave.IsSignedOut ? signInAgainInputs : signInAgainInputs with { Note = "Label_Account_Ended" });
    /// <summary>
    /// The with expression makes a copy, so the shared inputs keep their own note and next step.
    /// </summary>
    public static void SignInAgain(string reason, Action onEntered) => popup.Open(signInAgainInputs with { Note = reason, OnSignedIn = onEntered });

    /// <summary>Connects players to an account that they don't play with yet.</summary>
    public static void Connect() => popup.Open(new("Label_Cloud_Save", "Label_Account_Note", MayBeNew: true, AccountConnection.Connect, AccountReward.Welcome));

    protected override void OnStarted()
    {
        base.OnStarted();
        Game.Current.Canvases.Focus(name);
    }

    void Refresh()
    {
        // The create button builds on this value, so a running request turns both off and a second
        // submit stops in Send.
        signInButton.Usable = !isAsking && name.Value != "" && password.Value != "";
        // The name is measured without outer spaces, the password as typed: " ab " counts as 2 and
        // is too short, while a password of six spaces is long enough.
        createButton.Usable = signInButton.Usable && name.Value.Trim().Length >= MinNameLength && password.Value.Length >= MinPasswordLength;
        problem.Owner.Parent!.Active = problem.Value != "";
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        Refresh();
    }

    void Send(bool isNew)
    {
        // Enter in the password field gets here without a button, and the fields may have changed
        // since the last frame, so usability is worked out anew.
        Refresh();
        if (!(isNew ? createButton : signInButton).Usable)
            return;

        isAsking = true;
        problem.Value = "";
        inputs.SignIn(name.Value, password.Value, isNew, () =>
        {
            // The form closes first, so that a popup opened by the next step doesn't meet this one
            // still open.
            OnExit();
            inputs.OnSignedIn();
        }, ShowProblem);
    }

    void ShowProblem(string reason)
    {
        // Without this reset both buttons would stay unusable after the first failure.
        isAsking = false;
        // The emptied password also keeps both buttons unusable until the player types again. A
        // newcomer keeps it and can retry at once.
        if (!IsNewcomer)
            password.Value = "";

        problem.Value = reason;
        // The word or belongs to the pattern, so a connected account is required for both reasons.
        if (PersistentDataManager.PlayerConnectedToFacebook() && reason is "Label_SignIn_Wrong" or "Label_SignIn_Other")
            leaveButton.Owner.Active = true;
    }

    void AskToLeave()
    {
        OnExit();
        D_Panel_SimpleYesNo.Open("Label_Account_Leave", "Label_Account_LeaveDesc", CloudSave.Instance!.LeaveAccount, yesLabel: "Label_Account_Leave");
    }
}
