namespace Kestrova;

/// The voices on the radio. It sits with the main camera, where everybody sends what there is to tell.
public sealed partial class MissionVOScript : Component
{
    /// Of a hundred kills.
    const int KillsToTell = 61;

    /// What is said when; each has several takes.
    public Sound?
        MissionStartVOSounds, MissionEndSuccessVOSounds, MissionEndFailMissionVOSounds,
        MissionEndFailRudidDestroyedVOSounds, EnemyDeathVOSounds, FriendlyKilledByPlayerVOSounds,
        FriendlyHitByPlayerVOSounds, RudidHitVOSounds, AAShot, ScudShot, EnemyTank, EnemyHelicopter, EnemyVIP;

    /// The pilot's own people, and those who announce the enemy.
    SoundSource asource = null!, asourceEnemies = null!;

    protected override void OnCreated()
    {
        asource = MakeSource(AudioManagerScript.GetPlayerMixerGroup());
        asourceEnemies = MakeSource(AudioManagerScript.GetEmenyMixerGroup());
        Listen(MessageManagerScript.MissionStartEventList, OnMissionStart);
        Listen(MessageManagerScript.MissionEndEventList, OnMissionEnd);
        Listen(MessageManagerScript.StatChangedEventList, OnStatChanged);
    }

    SoundSource MakeSource(string group) => Owner.Add<SoundSource>(s => (s.IsFlat, s.Group) = (true, group));

    static void Say(SoundSource voice, Sound? line)
    {
        if (line is null || MyAudioSettings.muteSFX)
            return;
        voice.Clip = line;
        voice.Play();
    }

    void SayUnlessSpeaking(Sound? line)
    {
        if (!asource.IsPlaying)
            Say(asource, line);
    }

    public void PlayMissionEndFailSound(bool isRudidDestroyed) =>
        Say(asource, isRudidDestroyed ? MissionEndFailRudidDestroyedVOSounds : MissionEndFailMissionVOSounds);

    [Message] void PlayFriendlyHitByPlayer() => SayUnlessSpeaking(FriendlyHitByPlayerVOSounds);
    [Message] void PlayRudidDamaged() => SayUnlessSpeaking(RudidHitVOSounds);
    [Message] void PlayAAShot() => SayUnlessSpeaking(AAShot);
    [Message] void PlayScudShot() => SayUnlessSpeaking(ScudShot);

    [Message] void RudidKilledEnemySound()
    {
        if (Game.Current.Random.Next(100) < KillsToTell)
            SayUnlessSpeaking(EnemyDeathVOSounds);
    }

    [Message] void PlayEnemyInbound(string unit)
    {
        if (!MyAudioSettings.muteSFX && AnnouncementOf(unit) is { } line)
            StartTask(Announce(line));
    }

    Sound? AnnouncementOf(string unit) =>
        unit.Contains("Marshal") ? EnemyVIP
        : unit.Contains("Helicopter") ? EnemyHelicopter
        : unit.Contains("Tank") ? EnemyTank
        : null;

    /// Waits until nobody speaks; who comes when another is announced needs no words.
    Steps Announce(Sound line)
    {
        do
            yield return Seconds(1);
        while (asource.IsPlaying);
        if (!asourceEnemies.IsPlaying)
            Say(asourceEnemies, line);
    }
}
