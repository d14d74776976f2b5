namespace Kestrova;

/// Marks the van that the player protects.
public sealed class PlayerVanControllerScript : Component
{
    static readonly Lone<PlayerVanControllerScript> lone = new();

    public static PlayerVanControllerScript? Instance => lone.It;

    protected override void OnCreated() => lone.It = this;
}
