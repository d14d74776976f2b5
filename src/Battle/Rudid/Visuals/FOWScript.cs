namespace Kestrova;

/// <summary>Nothing in the game uses this. A fog of war that covers what the player can look at, and a little around it.</summary>
public sealed class FOWScript : Component
{
    public bool setBasedOnRadius = true;
    public float offsetRadius = 60;
    public PlayerRudidControllerScript? controller { get => field.NullIfDestroyed(); set; }

    protected override void OnCreated()
    {
        if (!setBasedOnRadius || controller is not { cameraLookAtStart: { Active: true } lookTarget } drone)
            return;

        Owner.LocalScale = new(drone.m_CameraConstraintRadius + offsetRadius);
        Owner.SetParent(lookTarget);
    }
}
