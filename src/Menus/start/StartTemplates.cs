namespace Kestrova;

/// What the start puts beside the scenes.
[Templates]
static class StartTemplates
{
    static readonly Template store = new("IAPStore", o => o.Add<IAPStoreManagerScript>());
}
