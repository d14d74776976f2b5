namespace Kestrova.World;

/// A weapon whose clip holds a whole burst: it isn't begun anew with each shot.
sealed class BurstSound : GameSoundScript
{
    public override void PlaySound()
    {
        if (_AudioSource?.IsPlaying != true)
            base.PlaySound();
    }
}
