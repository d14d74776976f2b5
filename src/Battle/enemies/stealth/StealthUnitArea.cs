/*
 * Passes trigger contacts on to the stealth unit involved: entering starts its detection, leaving
 * stops it.
 */
namespace Kestrova;

/// Finds hidden enemies who stay in it.
public sealed class StealthUnitArea : Component
{
    public bool CheckStealthEnemy;

    [Message] void OnTriggerEnter(Contact contact) => Hidden(contact)?.StartDetection();
    [Message] void OnTriggerExit(Contact contact) => Hidden(contact)?.StopDetection();

    /// <summary>
    /// Null unless the switch is on and the contact is an enemy with an enabled IStealth.
    /// </summary>
    IStealth? Hidden(Contact contact) => CheckStealthEnemy && MissionManagerScript.IsEnemy(contact.Other)
        && contact.Other.Get<IStealth>() is { Enabled: true } hidden ? hidden : null;
}
