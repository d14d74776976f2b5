namespace Kestrova;

/// Briefs the player before a mission.
public sealed partial class D_Panel_IngameMissionBrefing : Component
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

    void Close()
    {
        Owner.Destroy();
        next.Value.Answer?.Invoke();
    }
}
