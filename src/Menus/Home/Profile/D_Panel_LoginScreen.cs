namespace Kestrova;

/// <summary>Asks players for the name by which others know them. It has nothing to do with a login.</summary>
[InitializedAtStart]
public sealed class D_Panel_LoginScreen : PopUpBase
{
    const int minL = 5;
    const int maxL = 12;

    /// <summary>What happens with the name, what stands there at first, and whether the player may leave without one.</summary>
    public sealed record Inputs(Action<string> OnResponse, string Name, bool CanClose = true);

    Inputs inputs = null!;
    InputField m_nameInputField = null!;
    Text rule = null!;

    static readonly Popup<Inputs> popup = new("LoginScreen_UGUI", (o, inputs) =>
    {
        var dialog = o.Add<D_Panel_LoginScreen>(p => { p.inputs = inputs; p.IsBackPerform = inputs.CanClose; });
        var panel = o.Popup("Label_YourName");
        dialog.m_nameInputField = panel.Input("Name");
        dialog.m_nameInputField.MaxLength = maxL;
        dialog.m_nameInputField.IsAllowed = letter => Utility.ValidateUserName($"{letter}") != "";   // forbidden characters are removed
        dialog.m_nameInputField.Value = Utility.ValidateUserName(inputs.Name);
        dialog.m_nameInputField.Submitted = _ => dialog.OnCreate();   // takes the name if it is allowed
        dialog.rule = panel.Text("Label_NameRule", colour: Look.SecondaryText);
        var answers = panel.Answers();
        if (inputs.CanClose)
            dialog.m_CloseButton = answers.Button("Label_NotNow", key: Key.Escape);

        answers.Button("Label_TakeName", kind: ButtonKind.Main, key: Key.Enter).Grow().Clicked = dialog.OnCreate;
    }, new(PlayerName.Choose, ""));

    public static void Open(Inputs inputs) => popup.Open(inputs);

    protected override void OnStarted()
    {
        base.OnStarted();
        FocusInput();
    }

    void FocusInput() => Game.Current.Canvases.Focus(m_nameInputField);

    /// <summary>Checks the typed name. Takes it, or says what is wrong with it.</summary>
    void OnCreate()
    {
        var name = m_nameInputField.Value;
        if (BadWords.GetAll(name, PersistentDataManager.BWF_Sources).Length > 0)
            D_Panel_SimpleYesNo.Open("Label_NameRefused", "Label_Name_Error", () => { }, () => OnExit(), "Label_StoreRetry", "Label_NotNow");
        else if (Utility.IsUserNameInValid(name, minL, maxL))
            Blink();
        else
        {
            OnExit();
            inputs.OnResponse(name);
        }
    }

    void Blink()
    {
        After(0, FocusInput);   // Enter has left the field
        rule.Colour = Look.Bad;
        var group = rule.Owner.GetOrAdd<CanvasGroup>();
        _ = new Tween(rule, 0.2f, t => group.Alpha = 1 - t * 0.7f) { Runs = 4, Yoyo = true };
    }
}
