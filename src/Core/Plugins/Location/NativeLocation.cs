namespace HVPlugins;

/// <summary>Stands in for the platform's location class. A desktop has no location service.</summary>
sealed class NativeLocation : INativeClass
{
    public object? Call(string method, object?[] arguments) => method switch
    {
        "isLocationServiceEnabled" or "isLocationPermissionGranted" => false,
        "getLastKnownLocation" or "askForLocationService" or "startLocationUpdates" => null,
        _ => throw new MissingMethodException(nameof(NativeLocation), method),
    };
}
