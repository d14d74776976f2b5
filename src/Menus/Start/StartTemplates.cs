namespace Kestrova;

/// <summary>Templates from which the start creates objects that outlive its scene.</summary>
[InitializedAtStart]
static class StartTemplates
{
    static readonly Template store = new("IAPStore", o => o.Add<IAPStoreManagerScript>());
}
