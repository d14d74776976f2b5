namespace Kestrova.World;

/// <summary>A weapon whose clip holds a whole burst: it isn't begun anew with each shot.</summary>
sealed class BurstSound : GameSoundScript
{
    public override void PlaySound()
    {
        if (_AudioSource?.IsPlaying != true)
            base.PlaySound();
    }
}
