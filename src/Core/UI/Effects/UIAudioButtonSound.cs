namespace Kestrova;

/// <summary>Nothing in the game uses this. Gives a button a click of its own.</summary>
public sealed class UIAudioButtonSound : ButtonSound
{
    protected override void OnStarted() => Get<Control>()?.Clicked += Play;
}
