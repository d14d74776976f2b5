namespace Kestrova;

/// Plays a newsreel over everything else. Who stays to its end has earned what it pays.
public sealed partial class NewsreelScreen : Q_Panel
{
    public const string Name = "NewsreelPopup_UGUI";

    /// Seconds: the first sentence, and from one to the next. The last one has been read before the end.
    const float FirstSentence = 1, Sentence = 4;

    /// How far the still moves, in pixels.
    const float Pan = 120;

    sealed record Showing(Newsreel Reel, Action Ended);

    Showing now = null!;
    string[] sentences = [];
    int said;
    float at;
    bool isAway;

    public static void Open(Newsreel reel, Action ended) => popup.Open(new(reel, ended));

    /// Of the present newsreel.
    public static int SecondsLeft(float at) => (int)MathF.Ceiling(Newsreel.Length - at);

    protected override void OnFocus(bool focused) => isAway = !focused;

    protected override void OnStarted()
    {
        sentences = now.Reel.Sentences;
        AudioManagerScript.PlayAudioClipByName(AudioManagerScript.CLIP_PVP_NewMatch);
        Play(air, $"air_{now.Reel.Place.Split('_')[0].ToLowerInvariant()}");
    }

    static void Play(SoundSource source, string sound)
    {
        if (MyAudioSettings.muteSFX)
            return;
        source.Clip = Resources.Sound($"Sounds/{sound}");
        source.Play();
    }

    /// News goes on while the game stands still, but not behind the player's back.
    protected override void OnFrame()
    {
        if (Keys.Take(Key.Escape))
        {
            OnClose();
            return;
        }
        if (isAway)
            return;
        at += Time.RealDelta;
        still.Owner.LocalPosition = new(Pan * (.5f - at / Newsreel.Length), 0, 0);
        countdown.Value = $"{SecondsLeft(at)}";
        if (said < sentences.Length && at >= FirstSentence + said * Sentence)
            Say(sentences[said++]);
        if (at >= Newsreel.Length)
            End();
    }

    void Say(string sentence)
    {
        words.Value = sentence;
        Motion.Fade(words.Owner);
        Play(voice, "radio_report");
    }

    /// What opened it comes back first, to be told.
    void End()
    {
        OnClose();
        now.Ended();
    }
}
