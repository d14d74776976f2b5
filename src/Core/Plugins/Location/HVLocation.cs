namespace HVPlugins;

/// <summary>A place on earth. Unknown names are null.</summary>
public sealed class HVLocation
{
    public double longitude;
    public double latitude;
    public string? name;
    public string? countryCode;
    public string? country;
    public string? postalAddress;
    public string? postalCode;
    public string? administrativeArea;
    public string? subAdministrativeArea;
    public string? locality;
    public string? subLocality;
    public string? throughFare;
    public string? subThroughFare;

    public override string ToString() => HVJsonHelper.Serialize(this) ?? "";
}
