namespace HVPlugins;

/// <summary>Asks the player, and sends the button's name to the plugins' manager.</summary>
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
