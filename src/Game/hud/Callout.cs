using SkiaSharp;

namespace Kestrova;

/// Words over the open view: they come large, settle, and fade when they have been read.
public sealed class Callout : Component
{
    const float Large = 1.5f, SettleTime = 0.25f, FadeTime = 1;

    Text text = null!;
    CanvasGroup group = null!;
    Tween? settling, fading;

    protected override void OnCreated()
    {
        (text, group) = (Get<Text>()!, Owner.GetOrAdd<CanvasGroup>());
        group.Alpha = 0;
    }

    /// A key or the words themselves, for so many seconds before they fade.
    public void Say(string words, SKColor colour, float stays)
    {
        Hush();
        (text.Value, text.Colour, group.Alpha) = (words, colour, 1);
        Owner.LocalScale = new(Large);
        settling = new(Owner, SettleTime, t => Owner.LocalScale = new(Large + (1 - Large) * t));
        fading = new(Owner, FadeTime, t => group.Alpha = 1 - t) { Delay = stays };
    }

    public void Hush()
    {
        settling?.Kill();
        fading?.Kill();
        group.Alpha = 0;
    }
}

static class HudParts
{
    public static Callout Callout(this SceneObject o, string name, Font font)
    {
        var text = o.Text("", font, align: Align.Centre).Named(name);
        text.IsOutlined = true;
        return text.Owner.Add<Callout>();
    }

    /// Plays one of the game's sounds, wherever the camera is.
    public static GameSoundScript Voice(this SceneObject o, string clip)
    {
        var voice = o.Child($"Sound {clip}");
        var source = voice.Add<SoundSource>(s => s.IsFlat = true);
        return voice.Add<GameSoundScript>(sound => (sound._AudioSource, sound.m_ClipVariationList) =
            (source, Resources.Sound("Sounds/" + clip) is { } found ? [found] : []));
    }
}
