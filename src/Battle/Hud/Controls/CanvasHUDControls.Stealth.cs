/*
 * Keeps the stealth plate in step with the drone: PrepareStealth listens only if the scene has the
 * stealth component, its event sets colour and label, and UpdateStealth replaces the label with a
 * countdown.
 */
namespace Kestrova;

/// <summary>Whether the enemy can see the drone. Most drones can't hide.</summary>
public sealed partial class CanvasHUDControls
{
    RudidStealthFunctionality? rudidStealth;
    int shownSeconds = -1;

    void PrepareStealth()
    {
        rudidStealth = Scene.Get<RudidStealthFunctionality>();
        stealth.Active = rudidStealth != null;
        if (rudidStealth != null)
            Listen(RudidStealthFunctionality.OnRudidStealthEnabledEvent, state => SetStealthEnabled(state > 0));
    }

    void SetStealthEnabled(bool isEnabled)
    {
        stealthPlate.Colour = isEnabled ? Look.PrimaryText : Look.Bad;
        textStealth.Value = isEnabled ? "Label_StealthOn" : "Label_StealthOff";
        // The label has just overwritten the countdown, so this makes the next update write the
        // number again even if it is unchanged.
        shownSeconds = -1;
    }

    /// <summary>Counts down until the drone hides again.</summary>
    void UpdateStealth()
    {
        if (rudidStealth.NullIfDestroyed() is not { m_canTakeDamage: true } drone)
            return;   // the drone is hidden

        // The cast drops the fraction: 3.9 shows as 3, and the last second as 0.
        var seconds = (int)drone.m_deactivationTimeRemaining;
        if (seconds == shownSeconds)
            return;

        shownSeconds = seconds;
        textStealth.Value = LocalizationPlatform.FormatText("Label_StealthIn", $"{seconds}");
    }
}
