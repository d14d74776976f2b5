namespace Kestrova;

/// <summary>What the start puts beside the scenes.</summary>
[Templates]
static class StartTemplates
{
    static readonly Template store = new("IAPStore", o => o.Add<IAPStoreManagerScript>());
}
