namespace HVPlugins;

/// Folders, log and small services of the platform.
sealed class NativeUtil : INativeClass
{
    static GameFolders Folders => Game.Current.Folders;

    public object? Call(string method, object?[] arguments) => method switch
    {
        "getAppDataDir" => Folders.Player,
        "getExternalStoragePath" => Path.Combine(Folders.Player, "shared"),
        _ => throw new MissingMethodException(nameof(NativeUtil), method),
    };
}
