namespace Kestrova;

/// Base of the analytics services. It does nothing by itself, and nothing calls it.
public class Q_Analytics : Component
{
    public const int EV_ANALYTICS = 0x8000;

    public virtual void OnEvent(int id, object? val) { }
}
