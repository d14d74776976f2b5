namespace Kestrova;

/// On an exhibit: how it comes and goes.
public sealed class RudidWeaponAnimationController : Component
{
    const float ExitTime = 0.6f;

    public Animator? _Controller;

    public void EnableUnit() =>
        (Owner.LocalPosition, Owner.LocalRotation, Owner.LocalScale) = (Vector3.Zero, Quaternion.Identity, Vector3.One);

    public void PlayExitAnimtion()
    {
        _Controller?.Set("Exit", true);
        After(ExitTime, nameof(DisableAndDestoy));
    }

    void DisableAndDestoy() => Owner.Destroy();
}
