namespace Kestrova;

/// <summary>The voices on the radio. This component is on the main camera's object, to which other components send messages such as "PlayAAShot".</summary>
public sealed partial class MissionVOScript : Component
{
    /// <summary>Percent of the player's kills that are spoken of.</summary>
    const int KillCommentPercent = 61;

    const float ReadingTime = 3;

    /// <summary>Seconds until the same announcement is written again.</summary>
    const float RepeatDelay = 40;

    /// <summary>Raised when a spoken line is also to be shown: the key of its text, and for how many seconds.</summary>
    public static readonly Signal<string, float> OnSubtitle = new();

    public RadioLines? MissionStartVOSounds;
    public RadioLines? MissionEndSuccessVOSounds;
    public RadioLines? MissionEndFailMissionVOSounds;
    public RadioLines? MissionEndFailRudidDestroyedVOSounds;
    public RadioLines? EnemyDeathVOSounds;
    public RadioLines? FriendlyKilledByPlayerVOSounds;
    public RadioLines? FriendlyHitByPlayerVOSounds;
    public RadioLines? RudidHitVOSounds;
    public RadioLines? AAShot;
    public RadioLines? ScudShot;
    public RadioLines? EnemyTank;
    public RadioLines? EnemyHelicopter;
    public RadioLines? EnemyVIP;

    /// <summary>The voice in the mission's own story, whose text the screen shows by itself.</summary>
    public Sound? MissionLine;

    /// <summary>The voices of the player's side.</summary>
    SoundSource asource = null!;

    /// <summary>The voices that announce the enemy.</summary>
    SoundSource asourceEnemies = null!;

    float? spokenAt;
    readonly Dictionary<RadioLines, float> announcedAt = [];

    protected override void OnCreated()
    {
        asource = MakeSource(AudioManagerScript.GetPlayerMixerGroup());
        asourceEnemies = MakeSource(AudioManagerScript.GetEmenyMixerGroup());
        Listen(MessageManagerScript.MissionStartEventList, OnMissionStart);
        Listen(MessageManagerScript.MissionEndEventList, OnMissionEnd);
        Listen(MessageManagerScript.StatChangedEventList, OnStatChanged);
    }

    SoundSource MakeSource(string group) => Owner.Add<SoundSource>(s => { s.Is2D = true; s.Group = group; });

    void Play(SoundSource voice, Sound? sound)
    {
        if (sound is null || MyAudioSettings.muteSFX)
            return;

        spokenAt = Time.Now;
        voice.Clip = sound;
        voice.Play();
    }

    void PlayLine(SoundSource voice, RadioLines? lines)
    {
        if (lines is null || MyAudioSettings.muteSFX)
            return;

        Play(voice, lines.VoiceClip);
        OnSubtitle.Raise(lines.PickKey(), ReadingTime);
    }

    /// <summary>Speaks unless somebody else does. Lines about frequent events also wait for a longer silence.</summary>
    void SayUnlessSpeaking(RadioLines? lines)
    {
        if (!asource.IsPlaying && (lines is null || spokenAt is null || Time.Now - spokenAt >= lines.AfterSilence))
            PlayLine(asource, lines);
    }

    public void PlayMissionEndFailSound(bool isRudidDestroyed) =>
        PlayLine(asource, isRudidDestroyed ? MissionEndFailRudidDestroyedVOSounds : MissionEndFailMissionVOSounds);

    [Message] void PlayMissionLine() => Play(asource, MissionLine);
    [Message] void PlayFriendlyHitByPlayer() => SayUnlessSpeaking(FriendlyHitByPlayerVOSounds);
    [Message] void PlayRudidDamaged() => SayUnlessSpeaking(RudidHitVOSounds);
    [Message] void PlayAAShot() => SayUnlessSpeaking(AAShot);
    [Message] void PlayScudShot() => SayUnlessSpeaking(ScudShot);

    [Message] void RudidKilledEnemySound()
    {
        if (Game.Current.Random.Next(100) < KillCommentPercent)
            SayUnlessSpeaking(EnemyDeathVOSounds);
    }

    [Message] void PlayEnemyInbound(string unit)
    {
        if (!MyAudioSettings.muteSFX && AnnouncementOf(unit) is { } line)
            StartTask(Announce(line));
    }

    RadioLines? AnnouncementOf(string unit)
    {
        if (unit.Contains("Marshal"))
            return EnemyVIP;

        if (unit.Contains("Helicopter"))
            return EnemyHelicopter;

        return unit.Contains("Tank") ? EnemyTank : null;
    }

    /// <summary>Announces an enemy once nobody speaks. It stays silent while another one is announced.</summary>
    Steps Announce(RadioLines line)
    {
        do
            yield return Seconds(1);
        while (asource.IsPlaying);

        if (asourceEnemies.IsPlaying)
            yield break;

        if (announcedAt.TryGetValue(line, out var before) && Time.Now - before < RepeatDelay)
            Play(asourceEnemies, line.VoiceClip);
        else
        {
            announcedAt[line] = Time.Now;
            PlayLine(asourceEnemies, line);
        }
    }
}
