namespace Kestrova;

/// <summary>What an experiment changes: how an item is sold, or a game variable.</summary>
public sealed class AbTestingJson : SaleTerms
{
    /// <summary>The value of the variable that the key names, when the type says so.</summary>
    public string? HVGameVariable;
}
