namespace Kestrova;

/// Tells the player something.
public static class D_Panel_SimpleOk
{
    /// All texts are keys.
    public static void Open(string title, string body, Action? okResponse = null) =>
        AndroidUtil.ShowNativeDialog(body, "Label_Ok", "", "", _ => okResponse?.Invoke());
}
