namespace Kestrova.Tests;

static class GameExtensions
{
    /// <summary>Runs the game, and calls <paramref name="afterFrame"/> after each frame.</summary>
    public static void Run(this Game game, float seconds, Action afterFrame)
    {
        for (var time = 0f; time < seconds; time += Time.SecondsPerFrame)
        {
            game.Step();
            afterFrame();
        }
    }
}
