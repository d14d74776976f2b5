/*
 * Checks with a simulated clock that an open game connection holds off AllGone, and that closing
 * it lets the task complete.
 */
using Services;

namespace Services.Tests;

public sealed class StartTests
{
    [Fact]
    public async Task The_program_ends_when_no_game_has_been_there_for_two_minutes()
    {
        using var services = new LocalServices();
        using var game = new HttpClient { BaseAddress = new(services.Url) };
        var gone = services.Games.AllGone;
        // Returning after the headers leaves the response open, so the game still counts as there.
        using (await game.GetAsync(Games.Path, HttpCompletionOption.ResponseHeadersRead))
        {
            services.Clock.Move(TimeSpan.FromHours(1));
            Assert.NotEqual(gone, await Task.WhenAny(gone, Task.Delay(1500)));
        }
        // Each try moves the clock again, for 300 × 100 ms, about 30 seconds.
        for (var tries = 0; tries < 300 && !gone.IsCompleted; tries++, await Task.Delay(100))   // the connection closes some time
            services.Clock.Move(TimeSpan.FromMinutes(2));
        Assert.True(gone.IsCompletedSuccessfully);
    }
}
