namespace Kestrova;

/// Who the player is on the battlefield: his drone, and all that it fires.
public static class Player
{
    /// Of his drone.
    public const string Tag = "Zuvez";

    /// None where nobody flies.
    public static SceneObject? Drone => Scene.FindByTag(Tag);

    public static bool Is(SceneObject? unit) => unit?.Tag == Tag;

    /// Whether one of his weapons killed, or the poison that it left behind.
    public static bool Did(SceneObject? killer) => killer?.Get<InstigatorScript>() is { } instigator
        ? Is(instigator.GetInstigator())
        : killer?.Get<RadiationZone>() != null;
}
