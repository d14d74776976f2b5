using System.Diagnostics;
using Kestrova.Tests;
using Services;

namespace Desktop.Tests;

/// <summary>Games bring their services along.</summary>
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
    public async Task A_reader_of_the_games_output_need_not_wait_for_its_services()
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

    [Fact]
    public async Task A_game_starts_its_own_services_when_those_of_another_user_have_taken_the_port()
    {
        var url = "";
        var process = 0;
        using (new Started($"--services {folder}"))
            (url, process) = await Find(than: 0);   // killed with its game

        var otherFolder = Directory.CreateTempSubdirectory("others").FullName;
        await using (await Service.Start(new() { Address = new Uri(url).Authority, ChatPort = 0, Folder = otherFolder }))
        {
            using var game = new Started($"--services {folder}");
            Assert.NotEqual(url, (await Find(than: process)).Url);
        }

        Directory.Delete(otherFolder, recursive: true);
    }

    [Fact]
    public async Task Services_that_began_with_the_players_data_stay_there_when_the_home_can_be_written_again()
    {
        var data = Path.Combine(folder, "data");
        var home = Path.Combine(folder, "home");
        foreach (var dataHome in new[] { "/dev/null", home })
            using (new Started($"--data {data}", ("XDG_DATA_HOME", dataHome)))
                await Find(than: 0, LocalPlace.GetFolder(data));

        using (new Started($"--data {data}2", ("XDG_DATA_HOME", home)))
            await Find(than: 0, LocalPlace.GetFolder(home));

        Assert.False(Directory.Exists(LocalPlace.GetFolder(data + "2")));
    }

    Task<(string Url, int Process)> Find(int than) => Find(than, folder);

    static async Task<(string Url, int Process)> Find(int than, string folder)
    {
        for (var clock = Stopwatch.StartNew(); clock.Elapsed < TestTimeout.Max; await Task.Delay(100))
            if (LocalPlace.Address(folder) is { } found && found.Process != than)
                return found;

        throw new TimeoutException("No services come.");
    }

    /// <summary>Until the services have ended they may write into the folder.</summary>
    public void Dispose()
    {
        Assert.True(SpinWait.SpinUntil(HaveEnded, TestTimeout.Max));
        Directory.Delete(folder, recursive: true);
    }

    bool HaveEnded()
    {
        using var claim = LocalPlace.Claim(folder);
        return claim != null;
    }
}
