namespace HVPlugins;

/// <summary>A desktop starts the game by its own icon only.</summary>
sealed class NativeShortcuts : INativeClass
{
    public object? Call(string method, object?[] arguments) => method switch
    {
        "getClickedShortIconId" => "",
        "setDynamicShortcut" or "resetClickedShortIconValueInPref" => null,
        _ => throw new MissingMethodException(nameof(NativeShortcuts), method),
    };
}
