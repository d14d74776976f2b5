namespace Kestrova;

/// <summary>Plays a newsreel over everything else. Players who stay to its end get what it pays.</summary>
public sealed partial class NewsreelScreen : Q_Panel
{
    public const string Name = "NewsreelPopup_UGUI";

    /// <summary>The names of the newsreels' scenes begin with this.</summary>
    public const string ScenePrefix = "Newsreel/";

    const float FirstSentenceDelay = 1;

    /// <summary>Seconds from one sentence to the next. The last one has been read before the end.</summary>
    const float SentenceInterval = 4;

    /// <summary>The tune that begins the newsreel, and ends it after the last sentence.</summary>
    const string TuneName = "news";

    /// <summary>How far the still moves, in pixels.</summary>
    const float PanDistance = 120;

    sealed record Inputs(Newsreel Reel, Action OnEnded);

    /// <summary>The film's largest width in pixels where the processor draws it.</summary>
    const int SmallWidth = 1280;

    /// <summary>The film's largest width in pixels where a graphics card draws it.</summary>
    const int LargeWidth = 1920;

    Inputs inputs = null!;
    Footage? footage;
    Camera[] coveredCameras = [];
    string[] sentences = [];
    int spokenCount;
    float elapsed;
    bool isAway;

    public static void Open(Newsreel reel, Action onEnded) => popup.Open(new(reel, onEnded));

    /// <summary>Seconds left of a newsreel.</summary>
    public static int SecondsLeft(float time) => (int)MathF.Ceiling(Newsreel.Duration - time);

    protected override void OnFocus(bool hasFocus) => isAway = !hasFocus;

    protected override void OnStarted()
    {
        sentences = inputs.Reel.Sentences;
        DisableCameras();
        Play(music, TuneName);
        Play(ambience, $"air_{inputs.Reel.Place.Split('_')[0].ToLowerInvariant()}");
        if (Q_StateManager.self is { IsIngameMenu: false } && Scene.CanLoad(ScenePrefix + inputs.Reel.Key))   // not in a mission
            StartFilm();
    }

    /// <summary>Starts the film. In the menu it replaces the still as soon as its scene is built; in a mission the still stays, to spare the machine.</summary>
    void StartFilm()
    {
        var share = MathF.Min(1, (Game.Current.Drawing.Detail == Detail.Light ? SmallWidth : LargeWidth) / (float)Screen.Width);
        footage = new(ScenePrefix + inputs.Reel.Key, (int)(Screen.Width * share), (int)(Screen.Height * share));
        film.Picture = footage.Picture;
    }

    /// <summary>Switches off the cameras behind the screen: nobody sees their pictures, and the film needs the machine.</summary>
    void DisableCameras()
    {
        coveredCameras = [.. Game.Current.Drawing.Cameras];
        Array.ForEach(coveredCameras, camera => camera.On = false);
    }

    void ShowFilm()
    {
        film.Owner.Active = true;
        Motion.FadeIn(film.Owner);
    }

    protected override void OnDestroyed()
    {
        footage?.Dispose();
        foreach (var camera in coveredCameras)
            camera.NullIfDestroyed()?.On = true;
    }

    static void Play(SoundSource source, string sound)
    {
        if (MyAudioSettings.muteSFX)
            return;

        source.Clip = Resources.Sound($"Sounds/{sound}");
        source.Play();
    }

    /// <summary>Runs also while the game is paused, but not while its window is in the background.</summary>
    protected override void OnFrame()
    {
        if (Keys.TakePress(Key.Escape))
        {
            OnClose();
            return;
        }

        if (isAway)
            return;

        elapsed += Time.RealDelta;
        still.Owner.LocalPosition = new(PanDistance * (0.5f - elapsed / Newsreel.Duration), 0, 0);
        footage?.TargetTime = elapsed;
        if (footage?.Picture.Image != null && !film.Owner.Active)
            ShowFilm();

        countdown.Value = $"{SecondsLeft(elapsed)}";
        if (spokenCount < sentences.Length && elapsed >= FirstSentenceDelay + spokenCount * SentenceInterval)
        {
            ShowSentence(sentences[spokenCount]);
            spokenCount++;
        }

        if (elapsed >= Newsreel.Duration - music.Clip?.Length && !music.IsPlaying)
            Play(music, TuneName);

        if (elapsed >= Newsreel.Duration)
            End();
    }

    void ShowSentence(string sentence)
    {
        subtitle.Value = sentence;
        Motion.FadeIn(subtitle.Owner);
        Play(voice, "radio_report");
    }

    /// <summary>Closes the newsreel first, so that the screen which opened it is active when it gets the result.</summary>
    void End()
    {
        OnClose();
        inputs.OnEnded();
    }
}
