namespace Kestrova;

/// <summary>The player on the battlefield: the drone, and all that it fires.</summary>
public static class Player
{
    /// <summary>The drone's tag.</summary>
    public const string Tag = "Zuvez";

    /// <summary>Null where nobody flies.</summary>
    public static SceneObject? Drone => Scene.FindByTag(Tag);

    public static bool Is(SceneObject? unit) => unit?.Tag == Tag;

    /// <summary>Whether a weapon of the player killed, or the poison that it left behind.</summary>
    public static bool Owns(SceneObject? killer) => killer?.Get<InstigatorScript>() is { } instigator
        ? Is(instigator.GetInstigator())
        : killer?.Get<RadiationZone>() != null;
}
