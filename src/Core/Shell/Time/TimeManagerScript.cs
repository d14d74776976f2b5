namespace Kestrova;

/// <summary>Stops the game's time while it is paused. An online match can't be stopped.</summary>
public sealed class TimeManagerScript : Component
{
    /// <summary>The factor on time while the game isn't paused, despite the name.</summary>
    public float m_DefaultTimeStep = 1;

    protected override void OnEnabled()
    {
        MessageManagerScript.PauseGameEventList.Add(Pause);
        MessageManagerScript.UnPauseGameEventList.Add(Resume);
    }

    protected override void OnDisabled()
    {
        MessageManagerScript.PauseGameEventList.Remove(Pause);
        MessageManagerScript.UnPauseGameEventList.Remove(Resume);
        Resume();
    }

    void Pause()
    {
        if (PersistentDataManager.gameMode == GameMode.PVPMode)
            return;

        MessageManagerScript.PlayerStopFiringWeaponEvent();
        Time.Scale = 0;
    }

    void Resume() => Time.Scale = m_DefaultTimeStep;
}
