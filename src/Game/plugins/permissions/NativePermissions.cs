namespace HVPlugins;

sealed class NativePermissions : INativeClass
{
    public object? Call(string method, object?[] arguments) => method switch
    {
        "isPermissionGranted" or "isAllRequiredPermissionsGranted" => true,
        _ => throw new MissingMethodException(nameof(NativePermissions), method),
    };
}
