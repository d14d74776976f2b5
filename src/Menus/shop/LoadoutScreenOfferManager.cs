namespace Kestrova;

/// The offers beside the drone.
public sealed class LoadoutScreenOfferManager : LastingManager<LoadoutScreenOfferManager>
{
    public void setupData() { }
}
