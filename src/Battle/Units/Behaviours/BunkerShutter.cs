namespace Kestrova;

/// <summary>A lid before the slit of a bunker. It opens only while the gun behind it has a target. While it is shut nothing hurts the bunker.</summary>
public sealed class BunkerShutter : Component
{
    const float CheckInterval = 0.25f;
    const float OpenDuration = 1.5f;

    /// <summary>Metres that the lid rises.</summary>
    const float OpeningHeight = 1.8f;

    /// <summary>Metres a second.</summary>
    const float Speed = 3;

    public SceneObject? Lid { get => field.NullIfDestroyed(); set; }

    AIWeaponControllerScript? gun;
    float openUntil;

    public bool IsShut { get; private set; } = true;

    protected override void OnCreated() => gun = Get<AIWeaponControllerScript>();

    protected override void OnEnabled()
    {
        SetShut(true);
        Every(CheckInterval, CheckTarget);
    }

    protected override void OnDisabled() => CancelCall(CheckTarget);

    void CheckTarget()
    {
        if (gun is { m_WeaponTarget: { } target } && Vector3.Distance(target.Position, Position) < gun.m_Range)
            openUntil = Time.Now + OpenDuration;

        var shouldBeShut = Time.Now >= openUntil;
        if (IsShut != shouldBeShut)
            SetShut(shouldBeShut);
    }

    void SetShut(bool isShut)
    {
        IsShut = isShut;
        Owner.GetOrAdd<DamageFilterScript>().m_DamageFilterList = isShut ? [.. Enum.GetValues<DamageType>()] : [];
        Get<UIUnitScript>()?.m_IdentMarker?.IsDim = isShut;
    }

    protected override void OnFrame()
    {
        if (Lid is not { } lid)
            return;

        var position = lid.LocalPosition;
        var goal = IsShut ? 0 : OpeningHeight;
        lid.LocalPosition = position with { Y = position.Y + Math.Clamp(goal - position.Y, -Speed * Time.Delta, Speed * Time.Delta) };
    }
}
