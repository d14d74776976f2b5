namespace Kestrova;

/// <summary>Changes what a source plays by fading. A new request ends the previous one, however far that is.</summary>
sealed class Fader(Component host, SoundSource source)
{
    /// <summary>Seconds of a fade between silence and full volume.</summary>
    const float FadeDuration = 2;

    /// <summary>The volume's change in a frame; also while game time stands still.</summary>
    const float FadeStep = Time.SecondsPerFrame / FadeDuration;

    RunningTask? fadeTask;

    /// <summary>Fades in once <paramref name="after"/> has ended. A clip that is heard already goes on, never quieter than before.</summary>
    public void Play(Sound clip, float volume, RunningTask? after = null) => Begin(ChangeTo(clip, volume, after));

    public void PlayAtOnce(Sound clip, float volume)
    {
        if (source.Clip == clip && source.IsPlaying)
            return;

        Stop();
        source.Clip = clip;
        source.Volume = volume;
        source.Play();
    }

    /// <summary>Fades out. The clip goes on without being heard, so that it can be faded in again.</summary>
    public RunningTask StartFadeOut(float step = FadeStep) => Begin(FadeOut(step));

    public void Stop()
    {
        fadeTask?.Stop();
        source.Stop();
        source.Clip = null;
    }

    RunningTask Begin(Steps steps)
    {
        fadeTask?.Stop();
        fadeTask = host.StartTask(steps);
        return fadeTask;
    }

    Steps ChangeTo(Sound clip, float volume, RunningTask? after)
    {
        if (source.Clip != clip || !source.IsPlaying)
        {
            var fadeOut = FadeOut(FadeStep);
            while (fadeOut.MoveNext())
                yield return fadeOut.Current;

            if (after != null)
                yield return Wait.Until(after);

            source.Clip = clip;
            source.Volume = 0;
            source.Play();
        }

        while (source.Volume < volume)
        {
            source.Volume = MathF.Min(source.Volume + FadeStep, volume);
            yield return Wait.EndOfFrame;
        }
    }

    Steps FadeOut(float step)
    {
        while (source is { IsPlaying: true, Volume: > 0 })
        {
            source.Volume = MathF.Max(source.Volume - step, 0);
            yield return Wait.EndOfFrame;
        }
    }
}
