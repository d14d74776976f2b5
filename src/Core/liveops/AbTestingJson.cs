namespace Kestrova;

/// What an experiment changes: how an item is sold, or a game variable.
public sealed class AbTestingJson : SaleTerms
{
    /// The value of the variable that the key names, when the type says so.
    public string? HVGameVariable;
}
