namespace Kestrova;

/// <summary>Knows the class of the records in a table. Tables without a class are left out of the catalogue.</summary>
public abstract class StaticDataMap
{
    /// <summary>Returns the name of the class for a table's records; null for a table without one.</summary>
    public abstract string? getFromMap(string modelName);
}
