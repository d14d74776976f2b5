namespace Kestrova;

/// <summary>Finds hidden enemies who stay in it.</summary>
public sealed class StealthUnitArea : Component
{
    /// <summary>Metres around the aim that the player watches even with a gun that hits a single point.</summary>
    const float MinWatchedRadius = 12;

    public bool CheckStealthEnemy;

    /// <summary>Sets the radius to that of a weapon's ring, as the player watches that, too.</summary>
    public void SetRadius(float radius) => Get<CapsuleCollider>()?.Radius = MathF.Max(MinWatchedRadius, radius);

    [Message] void OnTriggerEnter(Contact contact) => GetHiddenUnit(contact)?.StartDetection();
    [Message] void OnTriggerExit(Contact contact) => GetHiddenUnit(contact)?.StopDetection();

    IStealth? GetHiddenUnit(Contact contact) => CheckStealthEnemy && MissionManagerScript.IsEnemy(contact.Other)
        && contact.Other.Get<IStealth>() is { Enabled: true } hidden ? hidden : null;
}
