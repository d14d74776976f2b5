namespace Kestrova.World;

/// <summary>A gun's burst rings out over the land once the gun is silent.</summary>
sealed class BurstEcho : Component
{
    const float EchoDelay = 0.2f;

    public GameSoundScript Echo = null!;

    [Message] void PlaySound()
    {
        Echo.CancelCalls();
        Echo.PlayDelayed(EchoDelay);
    }
}
