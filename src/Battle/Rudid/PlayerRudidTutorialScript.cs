namespace Kestrova;

/// <summary>Nothing in the game uses this. What a mission that teaches gives the drone to carry, and where it leads the player.</summary>
public sealed class PlayerRudidTutorialScript : Component
{
    public WeaponType[] m_InitialTutorialLoadout = [];

    /// <summary>The point that the drone circles.</summary>
    public SceneObject? playerRudidAnchor;

    /// <summary>Places that the lesson shows; null for a place that is missing.</summary>
    public List<SceneObject?> tutorialPOIs = [];

    public PlayerRudidControllerScript? playerRudidController { get; private set; }

    /// <summary>Metres from the anchor to which the player can look before the lesson changes that.</summary>
    public float m_DefaultCameraConstrainRadius { get; private set; }

    protected override void OnCreated()
    {
        Game.Current.Log.Warn("Setting up POI Movement");
        playerRudidController = Get<PlayerRudidControllerScript>();
        if (playerRudidController is not { } drone)
        {
            Game.Current.Log.Error($"Could not find PlayerRudidControllerScript on {Owner.Name}");
            return;
        }

        m_DefaultCameraConstrainRadius = drone.m_CameraConstraintRadius;
        drone.SetWeaponLoadout(m_InitialTutorialLoadout);
    }
}
