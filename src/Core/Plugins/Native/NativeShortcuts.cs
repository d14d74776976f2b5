namespace HVPlugins;

/// <summary>Stands in for the platform's class for shortcuts. A desktop has none.</summary>
sealed class NativeShortcuts : INativeClass
{
    public object? Call(string method, object?[] arguments) => method switch
    {
        "getClickedShortIconId" => "",
        "setDynamicShortcut" or "resetClickedShortIconValueInPref" => null,
        _ => throw new MissingMethodException(nameof(NativeShortcuts), method),
    };
}
