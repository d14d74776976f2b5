namespace HVPlugins;

/// A desktop doesn't know where it stands.
sealed class NativeLocation : INativeClass
{
    public object? Call(string method, object?[] arguments) => method switch
    {
        "isLocationServiceEnabled" or "isLocationPermissionGranted" => false,
        "getLastKnownLocation" or "startLocationUpdates" => null,
        _ => throw new MissingMethodException(nameof(NativeLocation), method),
    };
}
