namespace Kestrova;

/// <summary>Nothing in the game uses this. Base of analytics services.</summary>
public class Q_Analytics : Component
{
    public const int EV_ANALYTICS = 0x8000;

    public virtual void OnEvent(int id, object? val) { }
}
