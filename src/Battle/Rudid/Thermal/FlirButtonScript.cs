namespace Kestrova;

/// <summary>Nothing in the game uses this. Shows on its button whether the thermal sight is on, and sounds when that changes.</summary>
public sealed class FlirButtonScript : Component
{
    public GameSoundScript? m_FlirOnSoundRef;
    public GameSoundScript? m_FlirOffSoundRef;

    /// <summary>Lies over the button while the thermal sight is off.</summary>
    public SceneObject? m_FlirDisabled { get => field.NullIfDestroyed(); set; }

    protected override void OnCreated()
    {
        Listen(MessageManagerScript.PlayerFLIROnEventList, () => Show(true, m_FlirOnSoundRef));
        Listen(MessageManagerScript.PlayerFLIROffEventList, () => Show(false, m_FlirOffSoundRef));
    }

    void Show(bool isOn, GameSoundScript? sound)
    {
        sound?.PlaySound();
        if (m_FlirDisabled is { } cover)
            cover.Active = !isOn;
    }
}
