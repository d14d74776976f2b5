namespace Kestrova;

/// Hears what analytics services would be told. It does nothing by itself, and nobody calls it before a service is there.
public class Q_Analytics : Component
{
    public const int EV_ANALYTICS = 0x8000;

    public virtual void OnEvent(int id, object? val) { }
}
