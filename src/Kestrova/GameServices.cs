using System.ComponentModel;
using System.Diagnostics;
using Engine.Desktop;
using Services;

namespace Kestrova;

/// The services that this game uses: those of the settings, or else one program for all games of this machine, which whoever
/// comes first starts. The game never waits for it, and when it ends somebody starts it again.
sealed class GameServices : IDisposable
{
    public const string Off = "off";

    static readonly TimeSpan firstPause = TimeSpan.FromSeconds(1), longestPause = TimeSpan.FromSeconds(30);

    readonly Game game;
    readonly string folder;
    readonly CancellationTokenSource ending = new();

    public GameServices(Game game, string folder)
    {
        (this.game, this.folder) = (game, folder);
        var wanted = folder == Off ? Off : Settings.Text("services");
        if (wanted is "")
            _ = Task.Run(Keep);
        else if (wanted != Off)
            OnlineServices.Use(wanted);
    }

    async Task Keep()
    {
        try
        {
            for (var pause = firstPause; !ending.IsCancellationRequested;)
                if (await Stay() || await Launch())
                    pause = firstPause;
                else
                {
                    await Task.Delay(pause, ending.Token);
                    pause = pause * 2 < longestPause ? pause * 2 : longestPause;
                }
        }
        catch (OperationCanceledException)
        {
            // the game has ended
        }
        catch (Exception problem) when (problem is IOException or UnauthorizedAccessException or Win32Exception)
        {
            game.Post(() => game.Log.Warn($"The game plays offline: {problem.Message}"));
        }
    }

    /// Ends when the services do. False when there are none.
    async Task<bool> Stay()
    {
        if (LocalPlace.Address(folder) is not var (url, _))
            return false;
        var hasMet = false;
        try
        {
            using var http = new HttpClient { Timeout = Timeout.InfiniteTimeSpan };
            using var reply = await http.GetAsync($"{url}/{Games.Path}", HttpCompletionOption.ResponseHeadersRead, ending.Token);
            if (hasMet = reply.Headers.Contains(Games.Header))
            {
                game.Post(() => OnlineServices.Use(url));
                await reply.Content.CopyToAsync(Stream.Null, ending.Token);
            }
        }
        catch (Exception problem) when (problem is HttpRequestException or IOException)
        {
            // they have ended
        }
        return hasMet;
    }

    /// False when somebody else does so at this moment.
    async Task<bool> Launch()
    {
        using var process = Process.Start(OwnProgram.With(ServiceProgram.Switch, "--for-games", "--folder", folder))!;
        return await process.StandardOutput.ReadLineAsync(ending.Token) != null;
    }

    public void Dispose() => ending.Cancel();
}
