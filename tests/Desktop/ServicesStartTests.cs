/*
 * Starts real game processes and checks when they start, share, replace and outlive their
 * services. xUnit makes a new instance for each test, so each has its own folder, and holds the
 * claim on the ports from the field initialiser until Dispose. The tests learn the address and
 * process of the services by polling that folder, then ask them over HTTP or end them by process
 * id. Dispose waits for the services to end, deletes the folder and gives the ports back last.
 */
using System.Diagnostics;
using Services;

namespace Desktop.Tests;

/// <summary>A game starts this machine's services, unless they run already.</summary>
public sealed class ServicesStartTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("services").FullName;
    readonly FileStream portClaim = ClaimPorts();

    /// <summary>Waits for other runs of these tests on this machine: all games take the ports of their services from the same few.</summary>
    static FileStream ClaimPorts()
    {
        var sharedFolder = Path.Combine(Path.GetTempPath(), $"services' ports of {Environment.UserName}");
        FileStream? claim = null;
        // Claim gives null while another run holds the folder, so this tries again until the time
        // is over; past the assertion the claim is not null.
        Assert.True(SpinWait.SpinUntil(() => (claim = ServicesFolder.Claim(sharedFolder)) != null, TestTimeout.Max));
        return claim!;
    }

    [Fact]
    public async Task Services_start_with_a_game_and_again_when_they_are_gone()
    {
        using var first = new GameProcess($"--services {folder}");
        using var second = new GameProcess($"--services {folder}");
        var (url, process) = await WaitForServices();
        using var http = new HttpClient();
        using var reply = await http.GetAsync(url + "/generate_204");
        Assert.Equal(204, (int)reply.StatusCode);
        Process.GetProcessById(process).Kill();
        // The folder may still name the killed process, so only an address with another process id
        // proves that a running game has started new services.
        await WaitForServices(ignoredProcessId: process);
    }

    [ReleaseFact]
    public async Task A_reader_of_the_games_output_need_not_wait_for_its_services()
    {
        using var game = new GameProcess($"--services {folder}");
        var (url, process) = await WaitForServices();
        game.Terminate();
        // Services that kept the game's output open would hold up this result, as a reader of a
        // pipe waits until its last writer has closed it.
        Assert.Equal((0, "", ""), game.Result);
        using var http = new HttpClient();
        using var reply = await http.GetAsync(url + "/generate_204");
        Assert.Equal(204, (int)reply.StatusCode);
        Process.GetProcessById(process).Kill();   // or they would wait for another game
    }

    [Fact]
    public async Task Services_outlive_Ctrl_C_in_the_terminal_of_the_game_that_started_them()
    {
        using var game = new GameProcess($"--services {folder}");
        var (url, process) = await WaitForServices();
        using (var kill = Process.Start("kill", ["-INT", $"{process}"]))
            kill.WaitForExit();

        await Task.Delay(TimeSpan.FromSeconds(1));   // time in which they would stop
        using var http = new HttpClient();
        using var reply = await http.GetAsync(url + "/generate_204");
        Assert.Equal(204, (int)reply.StatusCode);
    }

    [Fact]
    public async Task A_game_starts_its_own_services_when_those_of_another_user_have_taken_the_port()
    {
        var url = "";
        var process = 0;
        using (new GameProcess($"--services {folder}"))
            (url, process) = await WaitForServices();   // killed with its game

        // The port must be free before the service below can take it.
        Assert.True(SpinWait.SpinUntil(HaveEnded, TestTimeout.Max));
        var otherFolder = Directory.CreateTempSubdirectory("others").FullName;
        // This service takes the very address that the game's services had, but works in another
        // folder, so the game has to start its own at another address.
        await using (await Service.Start(new() { Address = new Uri(url).Authority, ChatPort = 0, Folder = otherFolder }))
        {
            using var game = new GameProcess($"--services {folder}");
            Assert.NotEqual(url, (await WaitForServices(ignoredProcessId: process)).Url);
        }

        Directory.Delete(otherFolder, recursive: true);
    }

    [Fact]
    public async Task Services_that_began_with_the_players_data_stay_there_when_the_home_can_be_written_again()
    {
        var data = Path.Combine(folder, "data");
        var home = Path.Combine(folder, "home");
        // /dev/null is no directory, so the first game falls back to the player's data; the second
        // could use the home but must stay where the services began.
        foreach (var dataHome in new[] { "/dev/null", home })
            using (new GameProcess($"--data {data}", ("XDG_DATA_HOME", dataHome)))
                await WaitForServicesIn(ServicesFolder.In(data));

        using (new GameProcess($"--data {data}2", ("XDG_DATA_HOME", home)))
            await WaitForServicesIn(ServicesFolder.In(home));

        Assert.False(Directory.Exists(ServicesFolder.In(data + "2")));
    }

    Task<(string Url, int Process)> WaitForServices(int ignoredProcessId = 0) => WaitForServicesIn(folder, ignoredProcessId);

    static async Task<(string Url, int Process)> WaitForServicesIn(string folder, int ignoredProcessId = 0)
    {
        var clock = Stopwatch.StartNew();
        while (clock.Elapsed < TestTimeout.Max)
        {
            if (ServicesFolder.ReadAddress(folder) is { } found && found.Process != ignoredProcessId)
                return found;

            await Task.Delay(100);
        }

        throw new TimeoutException("No services come.");
    }

    /// <summary>Waits for the services to end: until then they may write into the folder.</summary>
    public void Dispose()
    {
        Assert.True(SpinWait.SpinUntil(HaveEnded, TestTimeout.Max));
        Directory.Delete(folder, recursive: true);
        portClaim.Dispose();
    }

    bool HaveEnded()
    {
        // Running services hold the claim. One that is taken here is released at once, or the test
        // itself would keep the folder taken.
        using var claim = ServicesFolder.Claim(folder);
        return claim != null;
    }
}
