namespace Kestrova;

/// <summary>Makes a pooled sound idle when it has been heard.</summary>
public sealed class PooledGameSoundScript : Component
{
    const float CheckDelay = 0.25f;
    const float ClipLengthFactor = 1.25f;

    protected override void OnEnabled() => After(CheckDelay, CheckDeactivate);
    protected override void OnDisabled() => CancelCalls();

    void CheckDeactivate()
    {
        if (Get<SoundSource>()?.Clip is { } clip)
            After(clip.Length * Time.Scale * ClipLengthFactor, Deactivate);   // sounds play in real time, and calls wait in game time
    }

    void Deactivate() => Owner.Active = false;
}
