namespace Kestrova;

/// Two versions of a piece that run in step, a mild one and a hard one. How much of each is heard follows the battle.
sealed class BattleMusic(Component host, SoundSource mild, SoundSource hard)
{
    /// `Follows`: the share of the way to `Tension` that the mood goes in a frame. `Step`: the volume's change in a frame while the music
    /// fades.
    const float Follows = 0.012f, Step = Time.PhysicsStep;

    RunningTask? change;
    float mood, presence;

    /// From 0, when nothing happens, to 1.
    public float Tension;

    /// Fades in once 'after' has ended. Music that is heard already goes on.
    public void Play(Sound mildVersion, Sound hardVersion, float volume, RunningTask after)
    {
        if (change is { Ended: false } && hard.Clip == hardVersion)
            return;
        (mild.Clip, hard.Clip) = (mildVersion, hardVersion);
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
        return change = host.StartTask(steps);
    }

    Steps Play(float volume, RunningTask after)
    {
        yield return Wait.Until(after);
        (mood, mild.Volume, hard.Volume) = (Tension, 0, 0);
        mild.Play();
        hard.Play();
        for (presence = 0; ; presence = MathF.Min(1, presence + Step))
        {
            mood += (Tension - mood) * Follows;
            Balance(volume * presence);
            yield return Wait.EndOfFrame;
        }
    }

    Steps FadeOut()
    {
        var (volume, from) = (new Vector2(mild.Volume, hard.Volume), presence);
        while (presence > 0)
        {
            presence = MathF.Max(0, presence - Step);
            (mild.Volume, hard.Volume) = (volume.X * presence / from, volume.Y * presence / from);
            yield return Wait.EndOfFrame;
        }
        Stop();
    }

    /// The two versions together are always equally loud.
    void Balance(float volume) =>
        (hard.Volume, mild.Volume) = (volume * MathF.Sin(mood * MathF.PI / 2), volume * MathF.Cos(mood * MathF.PI / 2));
}
