using System.Diagnostics;
using Kestrova.Tests;
using Services;

namespace Desktop.Tests;

/// Games bring their services along.
public sealed class ServicesStartTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("services").FullName;

    [Fact]
    public async Task The_first_game_starts_one_program_for_all_and_again_when_it_is_gone()
    {
        using var first = new Started($"--services {folder}");
        using var second = new Started($"--services {folder}");
        var (url, process) = await Find(than: 0);
        using var http = new HttpClient();
        using var reply = await http.GetAsync(url + "/generate_204");
        Assert.Equal(204, (int)reply.StatusCode);
        Process.GetProcessById(process).Kill();
        await Find(than: process);
    }

    [Fact]
    public async Task Whoever_reads_what_the_game_prints_need_not_wait_for_its_services()
    {
        using var game = new Started($"--services {folder}");
        var (url, process) = await Find(than: 0);
        game.Interrupt();
        Assert.Equal((0, "", ""), game.Result);
        using var http = new HttpClient();
        using var reply = await http.GetAsync(url + "/generate_204");
        Assert.Equal(204, (int)reply.StatusCode);
        Process.GetProcessById(process).Kill();   // or they would wait for another game
    }

    async Task<(string Url, int Process)> Find(int than)
    {
        for (var clock = Stopwatch.StartNew(); clock.Elapsed < Patience.Longest; await Task.Delay(100))
            if (LocalPlace.Address(folder) is { } found && found.Process != than)
                return found;
        throw new TimeoutException("No services come.");
    }

    /// Until the services have ended they may write into the folder.
    public void Dispose()
    {
        Assert.True(SpinWait.SpinUntil(HaveEnded, Patience.Longest));
        Directory.Delete(folder, recursive: true);
    }

    bool HaveEnded()
    {
        using var claim = LocalPlace.Claim(folder);
        return claim != null;
    }
}
