namespace Desktop.Tests;

public class FirstSoundsTests
{
    /// <summary>Sound goes to a file instead of a device.</summary>
    [Fact]
    public void The_first_start_makes_the_sounds_of_menus_at_once()
    {
        using var game = new GameProcess("--seed 1", ("SDL_AUDIO_DRIVER", "disk"), ("SDL_AUDIO_DISK_OUTPUT_FILE", "/dev/null"));
        // Polls, since a FileSystemWatcher misses a file that is made together with its folder.
        Assert.True(SpinWait.SpinUntil(
            () => Directory.EnumerateFiles(game.PathOf(""), "button 1.wav", SearchOption.AllDirectories).Any(), TestTimeout.Max));
        game.Terminate();
        Assert.Equal(0, game.Result.Code);
    }
}
