namespace Kestrova;

/// <summary>Nothing in the game uses this. Marks the van that the player protects.</summary>
public sealed class PlayerVanControllerScript : Component
{
    static readonly CurrentInstance<PlayerVanControllerScript> instance = new();

    public static PlayerVanControllerScript? Instance => instance.Value;

    protected override void OnCreated() => instance.Value = this;
}
