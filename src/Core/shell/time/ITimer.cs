namespace Kestrova;

/// Hears from the Timer on its object how much real time has passed, also while the game was closed.
public interface ITimer
{
    void TimelyUpdate(double deltaSeconds);
}
