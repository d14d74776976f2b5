namespace HVPlugins;

/// Between the game's thread and others. Only the game's own thread may call this and touch the game.
public static class HVMainThreadHelper
{
    /// Runs at the start of the next frame, after what was handed over before.
    public static void ExecuteActionOnMainThread(Action action) => Game.Current.Post(action);

    /// Does work aside that would hold up a frame. Its result comes to 'then' at the start of a later frame.
    public static void RunAside<T>(Func<T> work, Action<T> then)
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
