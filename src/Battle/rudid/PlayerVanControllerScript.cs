namespace Kestrova;

/// Nothing in the game uses this. Marks the van that the player protects.
public sealed class PlayerVanControllerScript : Component
{
    static readonly CurrentInstance<PlayerVanControllerScript> instance = new();

    public static PlayerVanControllerScript? Instance => instance.It;

    protected override void OnCreated() => instance.It = this;
}
