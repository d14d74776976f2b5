namespace Kestrova;

/// <summary>Words for the player when the thing that carries them has struck several enemies at once.</summary>
public sealed class Praise : Component
{
    const float ReadingTime = 4;

    /// <summary>The key of the text.</summary>
    public string Text = "";
    public int Least = 2;

    [Message] void OnStruck(int enemies)
    {
        if (enemies >= Least)
            MessageManagerScript.HUDMessageEvent([Text], ReadingTime, repeat: false, repeatDelay: 0);
    }
}
