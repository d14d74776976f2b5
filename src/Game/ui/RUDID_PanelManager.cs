namespace Kestrova;

/// Opens popups by name.
public static class RUDID_PanelManager
{
    const string Popups = "03_UIPopupPrefab/";

    public static bool HasPopUp(string name) => Resources.Template(Popups + name) != null;

    /// Shows a screen in place of the one that is there.
    public static void GoToState(string name) => Resources.Template(Popups + name)?.New();

    /// With a second word behind the name the screen below is out of sight until somebody switches it on again.
    public static void ActivatePopUp(params ReadOnlySpan<string> parameters)
    {
        if (parameters.Length > 1 && Q_StateManager.activeScreen is { } screen)
            screen.Active = false;
        Resources.Template(Popups + parameters[0])?.New();
    }
}
