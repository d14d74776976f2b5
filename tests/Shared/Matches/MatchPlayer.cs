namespace Kestrova.Tests;

/// <summary>A player of a match. <see cref="Ask"/> and <see cref="Do"/> first run a frame of this player's game alone; a <see cref="Lockstep"/> runs all players' games.</summary>
abstract class MatchPlayer(LocalServices services) : IDisposable
{
    public abstract Game Game { get; }

    public void Step()
    {
        services.Clock.Move(TimeSpan.FromMilliseconds(1));   // otherwise the services count all messages as sent at once, and refuse them
        Game.Step();
    }

    /// <summary>Runs a frame of this player's game, then asks it.</summary>
    public T Ask<T>(Func<T> getValue)
    {
        Step();
        return getValue();
    }

    public void Do(Action action)
    {
        Step();
        action();
    }

    public abstract void Dispose();
}
