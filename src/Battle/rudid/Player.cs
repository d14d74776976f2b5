namespace Kestrova;

/// The player on the battlefield: the drone, and all that it fires.
public static class Player
{
    /// The drone's tag.
    public const string Tag = "Zuvez";

    /// Null where nobody flies.
    public static SceneObject? Drone => Scene.FindByTag(Tag);

    public static bool Is(SceneObject? unit) => unit?.Tag == Tag;

    /// Whether a weapon of the player killed, or the poison that it left behind.
    public static bool Did(SceneObject? killer) => killer?.Get<InstigatorScript>() is { } instigator
        ? Is(instigator.GetInstigator())
        : killer?.Get<RadiationZone>() != null;
}
