namespace Kestrova;

/// <summary>Nothing in the game uses this. Puts what a camera sees out of focus, for screens in front of it.</summary>
public sealed class UIBlur : Component
{
    protected override void OnEnabled() => Get<Camera>()!.Effects |= PictureEffects.Blur;
    protected override void OnDisabled() => Get<Camera>()!.Effects &= ~PictureEffects.Blur;
}
