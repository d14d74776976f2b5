namespace Kestrova;

/// <summary>Shows the player a message when this object has struck several enemies at once.</summary>
public sealed class Praise : Component
{
    const float ReadingTime = 4;

    /// <summary>The key of the text.</summary>
    public string Text = "";

    public int MinEnemies = 2;

    /// <summary>Praises the player if this object has struck enough <paramref name="enemies"/>.</summary>
    [Message] void OnStruck(int enemies)
    {
        if (enemies >= MinEnemies)
            MessageManagerScript.HUDMessageEvent([Text], ReadingTime, repeat: false, repeatDelay: 0);
    }
}
