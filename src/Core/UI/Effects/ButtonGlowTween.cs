namespace Kestrova;

/// <summary>Nothing in the game uses this. A gleam that runs over a button now and then while it can be used. Neighbours don't gleam together.</summary>
public sealed class ButtonGlowTween : Component
{
    float interval;
    float secondsLeft;

    public Control m_button = null!;

    /// <summary>Moves the picture on this object.</summary>
    public Tween m_GlowMove = null!;
    public float m_showTime = 2;

    protected override void OnStarted()
    {
        m_GlowMove.IsPaused = true;
        secondsLeft = 1 + 4 * Game.Current.Random.NextSingle();
        interval = m_showTime + secondsLeft;
    }

    protected override void OnFrame()
    {
        Get<Image>()?.On = m_button.Usable;
        if (!m_button.Usable)
            return;

        secondsLeft -= Time.Delta;
        if (secondsLeft > 0)
            return;

        secondsLeft = interval;
        m_GlowMove.Restart();
    }
}
