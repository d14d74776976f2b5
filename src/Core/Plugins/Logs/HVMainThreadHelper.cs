namespace HVPlugins;

/// <summary>Passes work between the game's thread, which alone may touch the game, and others.</summary>
public static class HVMainThreadHelper
{
    /// <summary>Can be called from any thread. The action runs at the start of the next frame, after those that were handed over before.</summary>
    public static void ExecuteActionOnMainThread(Action action) => Game.CurrentOrInherited.Post(action);

    /// <summary>
    /// Runs work that would hold up a frame on another thread. <paramref name="then"/> gets its result at the start of a later frame.
    /// </summary>
    public static void RunInBackground<T>(Func<T> work, Action<T> then)
    {
        var game = Game.Current;
        Task.Run(() =>
        {
            try
            {
                var result = work();
                game.Post(() => then(result));
            }
            catch (Exception error)
            {
                game.Post(() => game.Report(error));
            }
        });
    }
}
