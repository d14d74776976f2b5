namespace Kestrova;

/// <summary>Nothing in the game uses this. Lets its object pulse while an icon is shown.</summary>
public sealed class AnimEffect : Component
{
    public SceneObject objectiveLockedIcon = null!;
    public float BeatSpeed = 1;

    /// <summary>The object's size at the height of its pulse, as a multiple of <see cref="initialScale"/>.</summary>
    public float ItemScale = 1.2f;

    public float initialScale = 1;

    /// <summary>Pulses from a size slightly above the object's own.</summary>
    public bool IsAddExtra;

    protected override void OnStarted()
    {
        if (IsAddExtra)
            initialScale = Owner.LocalScale.X + 0.3f;
    }

    protected override void OnFrame()
    {
        if (!objectiveLockedIcon.ActiveInScene)
            return;

        var top = initialScale * ItemScale;
        var size = top - MathF.Abs(initialScale * Time.Now * BeatSpeed % (2 * top) - top);   // up to the top and back to 0
        if (size > initialScale)
            Owner.LocalScale = new(size, size, Owner.LocalScale.Z);
    }
}
