namespace HVPlugins;

/// A place on earth. Unknown names are null.
public sealed class HVLocation
{
    public double longitude, latitude;
    public string? name, countryCode, country, postalAddress, postalCode, administrativeArea, subAdministrativeArea,
        locality, subLocality, throughFare, subThroughFare;

    public override string ToString() => HVJsonHelper.Serialize(this) ?? "";
}
