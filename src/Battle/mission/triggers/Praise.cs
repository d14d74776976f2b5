namespace Kestrova;

/// Words for the player when the thing that carries them has struck several enemies at once.
public sealed class Praise : Component
{
    const float Reading = 4, Pause = 5;

    /// The key of the text.
    public string Text = "";
    public int Least = 2;

    [Message] void OnStruck(int enemies)
    {
        if (enemies >= Least)
            MessageManagerScript.HUDMessageEvent([Text], Reading, false, Pause);
    }
}
