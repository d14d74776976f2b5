namespace Kestrova;

/// Opens screens and popups by name.
public static class RUDID_PanelManager
{
    internal const string Templates = "03_UIPopupPrefab/";

    public static bool HasPopUp(string name) => Resources.Template(Templates + name) != null;

    /// Shows a screen in place of the one that is there. One that doesn't exist changes nothing.
    public static void GoToState(string name)
    {
        if (!HasPopUp(name))
            return;
        if (Scene.Get<Q_StateManager>() is { } screens)
            screens.SwitchScreen(name);
        else
            ActivatePopUp(name);
    }

    /// With a second word behind the name the screen below is out of sight until somebody switches it on again.
    public static SceneObject? ActivatePopUp(params ReadOnlySpan<string> parameters)
    {
        if (parameters.Length > 1 && Q_StateManager.activeScreen is { } screen)
            screen.Active = false;
        return Resources.Template(Templates + parameters[0])?.New();
    }

    public static void DeactivatePopUp(string name) => Scene.Find(o => o.Name == name)?.Destroy();
}
