namespace Kestrova;

/// Briefs the player before a mission. The back key doesn't skip it.
public sealed partial class D_Panel_IngameMissionBrefing : PopUpBase
{
    sealed class Next
    {
        public string Text = "";
        public Action? Answer;
    }

    static readonly PerGame<Next> next = new();

    /// For the next popup. The text is a key.
    public static void SetPopUpInformation(string str, Action yesResponse) =>
        (next.Value.Text, next.Value.Answer) = (str, yesResponse);

    protected override void OnStarted()
    {
        base.OnStarted();
        IsBackPerform = false;
    }

    public override void OnExit(params string[] parameters)
    {
        base.OnExit(parameters);
        next.Value.Answer?.Invoke();
    }
}
