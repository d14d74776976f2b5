namespace Kestrova;

/// <summary>Starts an effect when the camera of the intro arrives at it.</summary>
public sealed class TriggerScript : Component
{
    public SequnceTriggerType m_eTriggerType;

    public void FireTrigger()
    {
        if (m_eTriggerType != SequnceTriggerType.DistractVFX)
            return;

        var lureTower = GetBelow<DistractTriggerScript>();
        lureTower?.StartDistractIdelVFX();
    }
}
