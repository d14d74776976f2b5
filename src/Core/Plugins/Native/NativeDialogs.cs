namespace HVPlugins;

/// <summary>Stands in for the platform's class for dialogs. Sends the name of the clicked button to the plugins' manager.</summary>
sealed class NativeDialogs : INativeClass
{
    public object? Call(string method, object?[] arguments)
    {
        if (method != "showDialog")
            throw new MissingMethodException(nameof(NativeDialogs), method);

        NativeOverlays.Instance.Ask((string)arguments[0]!, (string)arguments[1]!, (string)arguments[2]!,
            (string)arguments[3]!, name => PluginsManager.Instance?.Send("OnAndroidNativeDialogClicked", name));
        return null;
    }
}
