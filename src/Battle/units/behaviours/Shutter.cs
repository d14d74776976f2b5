namespace Kestrova;

/// <summary>A lid before the slit of a bunker. It opens only while the gun behind it has a target. While it is shut nothing hurts the bunker.</summary>
public sealed class Shutter : Component
{
    const float LookAgain = 0.25f;
    const float StaysOpen = 1.5f;

    /// <summary>Metres that the lid rises; metres a second.</summary>
    const float Travel = 1.8f, Speed = 3;

    public SceneObject? Lid { get => field.Live(); set; }

    AIWeaponControllerScript? gun;
    float openUntil;

    public bool IsShut { get; private set; } = true;

    protected override void OnCreated() => gun = Get<AIWeaponControllerScript>();

    protected override void OnEnabled()
    {
        Shut(true);
        Every(LookAgain, nameof(Look));
    }

    protected override void OnDisabled() => CancelCall(nameof(Look));

    void Look()
    {
        if (gun is { m_WeaponTarget: { } target } && Vector3.Distance(target.Position, Position) < gun.m_Range)
            openUntil = Time.Now + StaysOpen;

        if (IsShut != Time.Now >= openUntil)
            Shut(!IsShut);
    }

    void Shut(bool on)
    {
        IsShut = on;
        Owner.GetOrAdd<DamageFilterScript>().m_DamageFilterList = on ? [.. Enum.GetValues<DamageType>()] : [];
        Get<UIUnitScript>()?.m_IdentMarker?.IsDim = on;
    }

    protected override void OnFrame()
    {
        if (Lid is not { } lid)
            return;

        var place = lid.LocalPosition;
        var goal = IsShut ? 0 : Travel;
        lid.LocalPosition = place with { Y = place.Y + Math.Clamp(goal - place.Y, -Speed * Time.Delta, Speed * Time.Delta) };
    }
}
