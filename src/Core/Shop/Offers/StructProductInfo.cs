namespace Kestrova;

/// <summary>A bundle that may be picked for an offer, and its chance in percent. Despite the name, it is a class.</summary>
public sealed record StructProductInfo
{
    public string productID = "";
    public float probability;
    public bool bIsPurchased;

    /// <summary>Nothing reads it.</summary>
    public int offerPercentage;
}
