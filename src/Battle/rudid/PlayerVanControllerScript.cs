namespace Kestrova;

/// Marks the van that the player protects.
public sealed class PlayerVanControllerScript : Component
{
    sealed class Slot
    {
        public PlayerVanControllerScript? Only { get => field.Live(); set; }
    }

    static readonly PerGame<Slot> slot = new();

    public static PlayerVanControllerScript? Instance => slot.Value.Only;

    protected override void OnCreated() => slot.Value.Only = this;
}
