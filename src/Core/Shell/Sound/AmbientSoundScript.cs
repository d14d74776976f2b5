namespace Kestrova;

/// <summary>The ambience of a mission. The game mode chooses its clips.</summary>
public sealed class AmbientSoundScript : GameSoundScript
{
    const int Channel = 0;
    const float MinVolume = 0.1f;
    const float DefaultVolume = 0.5f;

    public Sound[] m_ImminentClipVariationList = [];
    public Sound[] m_LivingHillClipVariationList = [];

    /// <summary>A volume up to <see cref="MinVolume"/> counts as not set: <see cref="DefaultVolume"/> takes its place.</summary>
    public float channelVolumes;

    Sound? curClip;

    protected override void OnCreated()
    {
        base.OnCreated();
        m_ClipVariationList = PersistentDataManager.gameMode == GameMode.ChallengMode
            ? m_ImminentClipVariationList
            : m_LivingHillClipVariationList;
        curClip = GetClip();
    }

    public override void PlaySound()
    {
        if (!CanPlay)
            return;

        if (!m_UseAudioManager)
            PlayOnSource(GetClip());
        else if (curClip != null)
            AudioManagerScript.PlayAmbient(curClip, Channel, channelVolumes > MinVolume ? channelVolumes : DefaultVolume);
    }

    protected override void GameUnPaused()
    {
        if (m_UseAudioManager)
            PlaySound();
        else
            base.GameUnPaused();
    }

    protected override void MissionEnded(MissionState end)
    {
        AudioManagerScript.StopAmbientSound(Channel);
        base.MissionEnded(end);
    }
}
