namespace Kestrova;

/// <summary>What an experiment changes: how an item is sold, or a game variable.</summary>
public sealed class AbTestingJson : SaleTerms
{
    /// <summary>The new value of a game variable. The row's key is then the variable's name, and its type "HVVABRIABLE".</summary>
    public string? HVGameVariable;
}
