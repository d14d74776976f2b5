namespace Kestrova;

/// Opens popups by name.
public static class RUDID_PanelManager
{
    const string Popups = "03_UIPopupPrefab/";

    public static bool HasPopUp(string name) => Resources.Template(Popups + name) != null;
    public static void ActivatePopUp(string name) => Resources.Template(Popups + name)?.New();

    /// Shows a screen in place of the one that is there.
    public static void GoToState(string name) => Resources.Template(Popups + name)?.New();
}
