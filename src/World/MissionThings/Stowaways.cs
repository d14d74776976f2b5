namespace Kestrova.World;

/// <summary>Ghosts who stand on the roof of a vehicle, and nobody has seen them climb up.</summary>
public sealed class Stowaways : Component
{
    const int Count = 3;

    /// <summary>Metres to the roof.</summary>
    const float RoofHeight = 2.85f;

    /// <summary>Metres from one to the next.</summary>
    const float Spacing = 1.1f;

    public SceneObject? Vehicle { get => field.NullIfDestroyed(); set; }

    [Message] void Appear()
    {
        for (var i = 0; i < Count; i++)
            new SceneObject("Ghost", Vehicle) { LocalPosition = new(i % 2 * 0.5f - 0.25f, RoofHeight, -0.4f - i * Spacing) }.AddModel("Ghost");
    }
}
