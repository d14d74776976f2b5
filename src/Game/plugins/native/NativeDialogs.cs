namespace HVPlugins;

sealed class NativeDialogs : INativeClass
{
    public object? Call(string method, object?[] arguments)
    {
        if (method != "showDialog")
            throw new MissingMethodException(nameof(NativeDialogs), method);
        NativeOverlays.Instance.Ask((string)arguments[0]!, (string)arguments[1]!, (string)arguments[2]!,
            (string)arguments[3]!, (Action<DialogButton>)arguments[4]!);
        return null;
    }
}
