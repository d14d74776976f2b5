using Kestrova.Tests;

namespace Desktop.Tests;

public class HearingTests
{
    /// Instead of a device a file takes the sound.
    [Fact]
    public void The_first_start_makes_the_sounds_of_menus_at_once()
    {
        using var game = new Started("--seed 1", ("SDL_AUDIO_DRIVER", "disk"), ("SDL_AUDIO_DISK_OUTPUT_FILE", "/dev/null"));
        // A watcher would miss a file that comes at once with its folder.
        Assert.True(SpinWait.SpinUntil(
            () => Directory.EnumerateFiles(game.PathOf(""), "button 1.wav", SearchOption.AllDirectories).Any(), Patience.Longest));
        game.Interrupt();
        Assert.Equal(0, game.Result.Code);
    }
}
