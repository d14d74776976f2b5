namespace Kestrova;

/// <summary>Knows the class of the records in a table. Tables without a class are left out of the catalogue.</summary>
public abstract class StaticDataMap
{
    public abstract string? getFromMap(string modelName);
}
