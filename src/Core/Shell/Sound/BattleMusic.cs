namespace Kestrova;

/// <summary>Two versions of a piece that run in step, a mild one and a hard one. How much of each is heard follows the battle.</summary>
sealed class BattleMusic(Component host, SoundSource mild, SoundSource hard)
{
    /// <summary>The share of the way to <see cref="Tension"/> that the smoothed tension goes in a frame.</summary>
    const float TensionSmoothing = 0.012f;

    /// <summary>Seconds in which the music fades in or out.</summary>
    const float FadeDuration = 2;

    /// <summary>The volume's change in a frame while the music fades.</summary>
    const float FadeStep = Time.SecondsPerFrame / FadeDuration;

    RunningTask? fadeTask;
    float smoothedTension;
    float fadeLevel;

    /// <summary>From 0, when nothing happens, to 1.</summary>
    public float Tension;

    /// <summary>Fades in once <paramref name="after"/> has ended. Music that is heard already goes on, even if it was fading out.</summary>
    public void Play(Sound mildVersion, Sound hardVersion, float volume, RunningTask after) =>
        Begin(FadeIn(mildVersion, hardVersion, volume, after));

    public RunningTask StartFadeOut() => Begin(FadeOut());

    public void Stop()
    {
        fadeTask?.Stop();
        foreach (var source in new[] { mild, hard })
        {
            source.Stop();
            source.Clip = null;
        }

        fadeLevel = 0;
    }

    RunningTask Begin(Steps steps)
    {
        fadeTask?.Stop();
        fadeTask = host.StartTask(steps);
        return fadeTask;
    }

    Steps FadeIn(Sound mildVersion, Sound hardVersion, float volume, RunningTask after)
    {
        if (hard.Clip != hardVersion)
        {
            yield return Wait.Until(after);
            mild.Clip = mildVersion;
            hard.Clip = hardVersion;
            mild.Volume = 0;
            hard.Volume = 0;
            mild.Play();
            hard.Play();
            smoothedTension = Tension;
            fadeLevel = 0;
        }

        while (true)
        {
            smoothedTension += (Tension - smoothedTension) * TensionSmoothing;
            SetVolumes(volume * fadeLevel);
            yield return Wait.EndOfFrame;
            fadeLevel = MathF.Min(1, fadeLevel + FadeStep);
        }
    }

    Steps FadeOut()
    {
        var volume = new Vector2(mild.Volume, hard.Volume);
        var startLevel = fadeLevel;
        while (fadeLevel > 0)
        {
            fadeLevel = MathF.Max(0, fadeLevel - FadeStep);
            mild.Volume = volume.X * fadeLevel / startLevel;
            hard.Volume = volume.Y * fadeLevel / startLevel;
            yield return Wait.EndOfFrame;
        }

        Stop();
    }

    /// <summary>The two versions together are always equally loud.</summary>
    void SetVolumes(float volume)
    {
        hard.Volume = volume * MathF.Sin(smoothedTension * MathF.PI / 2);
        mild.Volume = volume * MathF.Cos(smoothedTension * MathF.PI / 2);
    }
}
