namespace Kestrova.World;

/// <summary>Shows the people whom a boat carries on its deck, until they step ashore.</summary>
public sealed class MenOnDeck : Component
{
    const float DeckHeight = 1.12f;

    /// <summary>Where the men stand: six behind the bridge, then two before it.</summary>
    static readonly (float X, float Z)[] places =
        [(-1.1f, -2.3f), (1.1f, -2.2f), (0, -2.5f), (-1.2f, -3.4f), (1.15f, -3.3f), (0.1f, -3.5f), (-0.9f, 2.5f), (0.9f, 2.6f)];

    SceneObject[] men = [];

    protected override void OnCreated() => men = [.. places.Select(position => Owner.Child("Man", new(position.X, DeckHeight, position.Z), man =>
    {
        man.AddModel("Rifleman");
        man.Get<Animator>()!.InitialClip = Clips.Kneel;
        man.LocalRotation = Turn.Yaw(position.X * 30);
        man.Active = false;
    }))];

    protected override void OnEnabled() => OnAboard(0);

    [Message] void OnAboard(int count)
    {
        for (var i = 0; i < men.Length; i++)
            men[i].Active = i < count;
    }
}
