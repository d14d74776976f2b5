namespace Kestrova;

/// <summary>Two versions of a piece that run in step, a mild one and a hard one. How much of each is heard follows the battle.</summary>
sealed class BattleMusic(Component host, SoundSource mild, SoundSource hard)
{
    /// <summary>The share of the way to <see cref="Tension"/> that the mood goes in a frame.</summary>
    const float MoodChangeShare = 0.012f;

    /// <summary>The volume's change in a frame while the music fades.</summary>
    const float FadeStep = Time.PhysicsStep;

    RunningTask? change;
    float mood;
    float presence;

    /// <summary>From 0, when nothing happens, to 1.</summary>
    public float Tension;

    /// <summary>Fades in once <paramref name="after"/> has ended. Music that is heard already goes on.</summary>
    public void Play(Sound mildVersion, Sound hardVersion, float volume, RunningTask after)
    {
        if (change is { HasEnded: false } && hard.Clip == hardVersion)
            return;

        mild.Clip = mildVersion;
        hard.Clip = hardVersion;
        Begin(Play(volume, after));
    }

    public RunningTask Silence() => Begin(FadeOut());

    public void Stop()
    {
        change?.Stop();
        foreach (var source in new[] { mild, hard })
        {
            source.Stop();
            source.Clip = null;
        }

        presence = 0;
    }

    RunningTask Begin(Steps steps)
    {
        change?.Stop();
        change = host.StartTask(steps);
        return change;
    }

    Steps Play(float volume, RunningTask after)
    {
        yield return Wait.Until(after);
        mood = Tension;
        mild.Volume = 0;
        hard.Volume = 0;
        mild.Play();
        hard.Play();
        presence = 0;
        while (true)
        {
            mood += (Tension - mood) * MoodChangeShare;
            Balance(volume * presence);
            yield return Wait.EndOfFrame;
            presence = MathF.Min(1, presence + FadeStep);
        }
    }

    Steps FadeOut()
    {
        var volume = new Vector2(mild.Volume, hard.Volume);
        var startPresence = presence;
        while (presence > 0)
        {
            presence = MathF.Max(0, presence - FadeStep);
            mild.Volume = volume.X * presence / startPresence;
            hard.Volume = volume.Y * presence / startPresence;
            yield return Wait.EndOfFrame;
        }

        Stop();
    }

    /// <summary>The two versions together are always equally loud.</summary>
    void Balance(float volume)
    {
        hard.Volume = volume * MathF.Sin(mood * MathF.PI / 2);
        mild.Volume = volume * MathF.Cos(mood * MathF.PI / 2);
    }
}
