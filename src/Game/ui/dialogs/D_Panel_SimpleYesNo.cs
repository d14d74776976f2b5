namespace Kestrova;

/// Asks a question.
public static class D_Panel_SimpleYesNo
{
    /// All texts are keys.
    public static void Open(string title, string body, Action yesResponse, Action? noResponse = null,
        string yesLabel = "Label_Ok", string noLabel = "Label_Cancel") =>
        AndroidUtil.ShowNativeDialog(body, yesLabel, noLabel, "", answer =>
            (answer == DialogButton.POSITIVE ? yesResponse : noResponse)?.Invoke());
}
