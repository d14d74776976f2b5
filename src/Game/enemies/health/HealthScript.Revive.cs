namespace Kestrova;

/// The drone may come back, for a price.
public sealed partial class HealthScript
{
    SceneObject? continueDeathKilledBy;

    void OfferRevive(SceneObject? killer)
    {
        continueDeathKilledBy = killer;
        ContinueDeath();
    }

    public void ContinueDeath() => DieForGood(continueDeathKilledBy.Live() ?? Owner, false);
}
