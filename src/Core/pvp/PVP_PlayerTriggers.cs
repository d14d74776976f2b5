namespace Kestrova;

/// What a player has reached in a match.
public sealed class PVP_PlayerTriggers
{
    public enum eTriggers
    {
        /// Has seen that he won.
        PreviewResult = 7,
    }

    int triggerValue;

    public void SetTrigger(eTriggers trigger) => triggerValue |= 1 << (int)trigger;
    public bool IsTriggerSet(eTriggers trigger) => (triggerValue >> (int)trigger & 1) != 0;
}
