namespace Kestrova;

public sealed partial class MissionVOScript
{
    const float StartDelay = 10;
    const float EndDelay = 4;

    public VOInfo[] m_MissionVOList = [];

    readonly Dictionary<MissionEvent, int> m_TimeLastPlayed = [];

    /// <summary>The event whose line is due.</summary>
    MissionEvent m_MissionEvent;
    bool m_MissionStarted;

    void OnMissionStart()
    {
        m_MissionStarted = true;
        m_MissionEvent = MissionEvent.MissionStart;
        After(StartDelay, SpeakLineForEvent);
        PlayLine(asource, MissionStartVOSounds);
    }

    void OnMissionEnd(MissionState end)
    {
        switch (end)
        {
            case MissionState.Completed or MissionState.Completed_Survival:
                if (PersistentDataManager.IsMatch)
                    AudioManagerScript.PlayAudioClipByName(AudioManagerScript.CLIP_PVP_Mission_complete);
                else
                    PlayLine(asource, MissionEndSuccessVOSounds);

                break;
            case MissionState.Failed_AlliesKilled:
                m_MissionEvent = MissionEvent.MissionFail_AlliesKilled;
                After(EndDelay, SpeakLineForEvent);
                PlayMissionEndFailSound(isRudidDestroyed: false);
                break;
            case MissionState.Failed_AlliesDefeated or MissionState.Failed_EnemyAtPoint
                or MissionState.Failed_TimeExpired or MissionState.Failed_ChallengesNotCompleted:
                PlayMissionEndFailSound(isRudidDestroyed: false);
                break;
        }
    }

    void OnStatChanged(string stat, float amount, StatChangeType changeType, UniqueUnitType unit)
    {
        if (!m_MissionStarted || amount <= 0 || stat is not ("AlliesKilledByPlayer" or "AlliesKilledByEnemy"))
            return;

        m_MissionEvent = stat == "AlliesKilledByPlayer"
            ? MissionEvent.AllyKilledByPlayer
            : MissionEvent.AllyKilledByEnemy;
        SpeakLineForEvent();
    }

    void SpeakLineForEvent()
    {
        CancelCall(SpeakLineForEvent);
        var lines = Array.FindAll(m_MissionVOList, line => line.m_MissionEvent == m_MissionEvent);
        if (lines.Length > 0 && !TrySpeak(lines[Game.Current.Random.Next(lines.Length)]))
            return;

        if (m_MissionEvent == MissionEvent.AllyKilledByPlayer)
            SayUnlessSpeaking(FriendlyKilledByPlayerVOSounds);

        m_MissionEvent = MissionEvent.None;
    }

    /// <summary>Speaks a line. False while it is too early to speak of the same event again.</summary>
    bool TrySpeak(VOInfo line)
    {
        if (line.m_MinTimeToRepeat > 0)
        {
            var now = (int)Time.Now;
            if (m_TimeLastPlayed.TryGetValue(m_MissionEvent, out var before) && now - before < line.m_MinTimeToRepeat)
                return false;

            m_TimeLastPlayed[m_MissionEvent] = now;
        }

        Play(asource, line.m_AudioClip);
        MessageManagerScript.PlaySoundEvent(asource);   // only reports it
        return true;
    }
}
