namespace Kestrova;

/// <summary>
/// Plays what has no place in the world: effects, ambience and music, which goes on while scenes change. Without a
/// manager all requests are silent.
/// </summary>
public sealed partial class AudioManagerScript : Component
{
    static readonly CurrentInstance<AudioManagerScript> instance = new();

    static AudioManagerScript? s_this => instance.Value;

    readonly Dictionary<string, StructAudioClipInfo> clips = [];

    /// <summary>Makes the manager, unless it is there. Every scene that may be the first one with sound calls this.</summary>
    public static void Init()
    {
        if (s_this is null)
            instance.Value = template.New().Get<AudioManagerScript>();
    }

    protected override void OnCreated()
    {
        Owner.KeepAcrossScenes();
        foreach (var info in HVJsonHelper.Deserialize<List<StructAudioClipInfo>>(Resources.Text("sounds.json")) ?? [])
            clips.TryAdd(info.Key, info);

        Game.Current.Sound.Settings = HVJsonHelper.Deserialize<MixerSettings>(Resources.Text("mixer.json")) ?? new();
        FadeTo("Snapshot");   // the previous manager may have gone during a pause

        Listen(CanvasSignals.Clicked, PlayClick);
        Listen(CanvasSignals.ClickedWhileDisabled, _ => PlayAudioClipByName(CLIP_NAME_BUTTON_DISABLED_CLICK));
        Listen(MessageManagerScript.PlayAudioClipEventList, (clip, looping, _) => PlayAudioClipByName($"{clip}", looping));
        Listen(MessageManagerScript.StopAudioClipEventList, StopAudioClip);
        Listen(MessageManagerScript.PlayAmbientClipEventList, (clip, channel, _) => PlayAmbient(clip, channel));
        Listen(MessageManagerScript.PlayMusicClipEventList, PlayMusic);
        Listen(MessageManagerScript.StopMusicClipEventList, StopMusic);
        Listen(MessageManagerScript.StopAllSfxEventList, StopAllSfx);
        Listen(MessageManagerScript.PauseGameEventList, GamePaused);
        Listen(MessageManagerScript.UnPauseGameEventList, TransitionToDefaultSnapShot);
        Listen(MessageManagerScript.MissionEndEventList, _ => StopLoops());
    }

    static void PlayClick(Control control)
    {
        if (control.Get<ButtonSound>() is null)
            PlayAudioClipByName(control switch
            {
                Toggle toggle => toggle.IsOn ? nameof(MenuAudioClipTypes.ToggleOff) : nameof(MenuAudioClipTypes.ToggleOn),   // the click comes before the switch
                Button { Icon: "back" } => CLIP_NAME_BACK_BUTTON,
                Button { Kind: ButtonKind.Tab } => CLIP_NAME_TABS_BUTTON,
                Button { Kind: ButtonKind.Row or ButtonKind.Tile or ButtonKind.Card } => nameof(MenuAudioClipTypes.Selection),
                _ => nameof(MenuAudioClipTypes.Button),
            });
    }

    void GamePaused()
    {
        StopLoops();
        FadeTo("Paused");
    }

    /// <summary>Stops sounds that loop, such as engines and alarms. Others play to their end.</summary>
    void StopLoops()
    {
        foreach (var source in audioSources)
            if (source is { Loops: true, IsPlaying: true })
                Clear(source);
    }

    static void Clear(SoundSource source)
    {
        source.Stop();
        source.Clip = null;
    }

    static void FadeTo(string snapshot) => Game.Current.Sound.FadeTo(snapshot, 0.1f);

    public static void TransitionToDefaultSnapShot()
    {
        if (s_this != null)
            FadeTo("Snapshot");
    }

    /// <summary>The mixer's groups of the player's sounds and of their enemies'.</summary>
    public static string GetPlayerMixerGroup() => "Player";
    public static string GetEmenyMixerGroup() => "Enemy";
}
