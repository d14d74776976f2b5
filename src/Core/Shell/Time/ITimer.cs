namespace Kestrova;

/// <summary>Hears from the Timer on its object how much real time has passed, also while the game was closed.</summary>
public interface ITimer
{
    void TimelyUpdate(double deltaSeconds);
}
