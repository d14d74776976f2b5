/*
 * Reads the clip shortly after being enabled, then schedules the switch-off that makes its object
 * idle.
 */
namespace Kestrova;

/// <summary>Makes a pooled sound idle when it has been heard.</summary>
public sealed class PooledGameSoundScript : Component
{
    const float Begins = 0.25f;
    const float Reserve = 1.25f;

    protected override void OnEnabled() => After(Begins, nameof(CheckDeactivate));
    protected override void OnDisabled() => CancelCalls();

    void CheckDeactivate()
    {
        // A 2-second clip at time scale 1 gets 2.5 seconds; without a clip nothing is scheduled.
        if (Get<SoundSource>()?.Clip is { } clip)
            After(clip.Length * Time.Scale * Reserve, nameof(Deactivate));
    }

    void Deactivate() => Owner.Active = false;
}
