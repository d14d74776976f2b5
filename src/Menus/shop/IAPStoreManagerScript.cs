namespace Kestrova;

/// The shop behind its screens.
public sealed class IAPStoreManagerScript : SingletonManager<IAPStoreManagerScript>
{
    /// Prices and offers stand in the catalogue.
    public bool ISInitalizeHVP => true;

    protected override void OnCreated()
    {
        Owner.KeepAcrossScenes();
        base.OnCreated();
        StaticDataFinder.GetAllDrones().ForEach(drone => drone.UpdatePmtConfig());
        StaticDataFinder.GetAllWeapons().ForEach(weapon => weapon.UpdatePmtConfig());
    }
}
