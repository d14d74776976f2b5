/*
 * Starts the program with settings that must keep it from running and expects the result 1, then
 * checks when WaitUntilAllGone completes. For that, an open response stands for a game that is
 * there. Once it is closed, moving the services' clock has to complete the waiting task.
 */
using System.Diagnostics;

namespace Services.Tests;

public sealed class ProgramTests
{
    [Fact]
    public async Task What_keeps_the_program_from_starting_ends_it_without_a_crash()
    {
        using var services = new LocalServices();
        var folder = Directory.CreateTempSubdirectory("services").FullName;
        foreach (var (name, value) in new[] { ("--address", "localhost:5768"), ("--address", new Uri(services.Url).Authority), ("--store", "Host=127.0.0.1;Port=1") })
            Assert.Equal(1, await ServiceProgram.Run(["--folder", folder, name, value]));

        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public async Task The_program_ends_when_no_game_has_been_there_for_two_minutes()
    {
        using var services = new LocalServices();
        using var game = new HttpClient { BaseAddress = new(services.Url) };
        var gone = services.Games.WaitUntilAllGone();
        using (await game.GetAsync(ConnectedGames.Path, HttpCompletionOption.ResponseHeadersRead))
        {
            services.Clock.Move(TimeSpan.FromHours(1));
            Assert.NotEqual(gone, await Task.WhenAny(gone, Task.Delay(1500)));
        }

        // The services notice the closed connection a moment later.
        var clock = Stopwatch.StartNew();
        // The services notice the close in real time but count the absence on their own clock, so
        // each round moves that clock by two minutes and then really waits 100 ms.
        while (clock.Elapsed < TestTimeout.Max && !gone.IsCompleted)
        {
            services.Clock.Move(TimeSpan.FromMinutes(2));
            await Task.Delay(100);
        }

        Assert.True(gone.IsCompletedSuccessfully);
    }
}
