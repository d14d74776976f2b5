using System.ComponentModel;
using System.Diagnostics;
using Engine.Desktop;
using Services;

namespace Kestrova;

/// <summary>
/// The services that this game uses: those of the settings, or else one program for all games of this machine, which the first of them
/// starts. The game never waits for it. When it ends, one of the games starts it again.
/// </summary>
sealed class GameServices : IDisposable
{
    public const string Off = "off";

    static readonly TimeSpan minRetryDelay = TimeSpan.FromSeconds(1);
    static readonly TimeSpan maxRetryDelay = TimeSpan.FromSeconds(30);

    readonly Game game;
    readonly CancellationTokenSource ending = new();

    /// <summary>The services keep their data in the named folder, or else in that of <see cref="FolderFor"/>.</summary>
    public GameServices(Game game, string? folder, string dataFolder)
    {
        this.game = game;
        var setting = folder == Off ? Off : Settings.Text("services");
        OnlineServices.AreOff = setting == Off;
        var isPlayerKnown = Login.Current != null;
        if (setting is "")
            _ = Task.Run(() => KeepRunning(() => folder ?? FolderFor(dataFolder, isPlayerKnown)));
        else if (setting != Off)
        {
            OnlineServices.Use(setting);
            if (OnlineServices.Url is { Length: > 0 } url)
                _ = CheckReachable(url);
        }
    }

    /// <summary>
    /// The standard folder. Where the user can't write there, a new player's services use one inside the player's data instead, and keep it
    /// from then on: other services wouldn't know the player.
    /// </summary>
    static string FolderFor(string dataFolder, bool isPlayerKnown)
    {
        var ownFolder = ServicesFolder.In(dataFolder);
        return Directory.Exists(ownFolder) || (!isPlayerKnown && !ServicesFolder.CanWriteStandard()) ? ownFolder : ServicesFolder.Standard;
    }

    /// <summary>Logs when the services of the settings don't answer: the game then plays offline without a message.</summary>
    async Task CheckReachable(string url)
    {
        try
        {
            using var http = new HttpClient();
            using var reply = await http.GetAsync(url + "generate_204", ending.Token);
            reply.EnsureSuccessStatusCode();
        }
        catch (Exception problem) when (problem is HttpRequestException or OperationCanceledException)
        {
            game.Post(() => game.Log.Warn($"No services at {url} yet: {problem.Message}"));
        }
    }

    async Task KeepRunning(Func<string> chooseFolder)
    {
        try
        {
            var folder = chooseFolder();
            var retryDelay = minRetryDelay;
            while (!ending.IsCancellationRequested)
            {
                var haveRun = await WaitForEnd(folder);
                var haveStarted = !haveRun && await Launch(folder);
                if (haveRun || haveStarted)
                {
                    retryDelay = minRetryDelay;
                    continue;
                }

                await Task.Delay(retryDelay, ending.Token);
                retryDelay = retryDelay * 2 < maxRetryDelay ? retryDelay * 2 : maxRetryDelay;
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

    /// <summary>Lets the game use the running services until they end. False if there are none.</summary>
    async Task<bool> WaitForEnd(string folder)
    {
        var address = ServicesFolder.ReadAddress(folder);
        if (address is null)
            return false;

        var url = address.Value.Url;
        var hasAnswered = false;
        try
        {
            using var http = new HttpClient { Timeout = Timeout.InfiniteTimeSpan };
            using var reply = await http.GetAsync($"{url}/{ConnectedGames.Path}", HttpCompletionOption.ResponseHeadersRead, ending.Token);
            hasAnswered = reply.Headers.Contains(ConnectedGames.Header);
            if (hasAnswered)
            {
                game.Post(() => OnlineServices.Use(url));
                await reply.Content.CopyToAsync(Stream.Null, ending.Token);
            }
        }
        catch (Exception problem) when (problem is HttpRequestException or IOException)
        {
            // they have ended
        }

        if (hasAnswered)
            game.Post(() => OnlineServices.Use(""));   // another user's services may take the port

        return hasAnswered;
    }

    /// <summary>Starts the services. False when somebody else does so at this moment, or when they fail.</summary>
    async Task<bool> Launch(string folder)
    {
        var start = SecondProcess.CreateStartInfo(ServiceProgram.ServeSwitch, "--for-games", "--folder", folder);
        start.RedirectStandardError = true;   // a program that reads the game's output would wait for the services after the game has ended
        using var process = Process.Start(start)!;
        if (await process.StandardOutput.ReadLineAsync(ending.Token) != null)
            return true;

        if (await process.StandardError.ReadToEndAsync(ending.Token) is { Length: > 0 } problem)
            game.Post(() => game.Log.Warn(problem.TrimEnd()));

        return false;
    }

    public void Dispose() => ending.Cancel();
}
