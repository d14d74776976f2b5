namespace Kestrova;

/// <summary>Nothing in the game uses this. Marks the van that the player protects.</summary>
public sealed class PlayerVanControllerScript : Component
{
    static readonly CurrentInstance<PlayerVanControllerScript> instance = new();

    public static PlayerVanControllerScript? Instance => instance.It;

    protected override void OnCreated() => instance.It = this;
}
