namespace Kestrova;

/// <summary>Places a model in the hangar, and removes it with an animation.</summary>
public sealed class RudidWeaponAnimationController : Component
{
    const float ExitTime = 0.6f;

    public Animator? _Controller;

    /// <summary>Puts the model back to the middle of its platform, unturned and in full size.</summary>
    public void EnableUnit()
    {
        Owner.LocalPosition = Vector3.Zero;
        Owner.LocalRotation = Quaternion.Identity;
        Owner.LocalScale = Vector3.One;
    }

    public void PlayExitAnimtion()
    {
        _Controller?.Set("Exit", true);
        After(ExitTime, DisableAndDestoy);
    }

    void DisableAndDestoy() => Owner.Destroy();
}
