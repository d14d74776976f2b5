namespace HVPlugins;

/// <summary>A desktop doesn't know where it stands, and has no service for that to switch on.</summary>
sealed class NativeLocation : INativeClass
{
    public object? Call(string method, object?[] arguments) => method switch
    {
        "isLocationServiceEnabled" or "isLocationPermissionGranted" => false,
        "getLastKnownLocation" or "askForLocationService" or "startLocationUpdates" => null,
        _ => throw new MissingMethodException(nameof(NativeLocation), method),
    };
}
