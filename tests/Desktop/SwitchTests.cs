/*
 * Starts the game with bad switches or in a lacking environment, and checks its exit code or the
 * message that a player gets. The message is read from the error output, or from the pixels of a
 * virtual screen for a player who has no terminal.
 */
namespace Desktop.Tests;

public class SwitchTests
{
    /// <summary>
    /// Code 2 stands for switches that can't be used, and 3 for a file, screen or OpenGL version
    /// that can't be had. Rows without a variable set LANG to C.
    /// </summary>
    [Theory]
    [InlineData("--sead 3", 2, "There is no switch '--sead'")]
    [InlineData("--seed three", 2, "--seed N")]
    [InlineData("--earn DIR http://127.0.0.1:1", 2, "There is no switch '--earn'")]   // only the benchmarks have it
    [InlineData("--level 25 --headless", 2, "0 to 20")]
    [InlineData("--gallery nowhere", 2, "battlefield")]
    [InlineData("--shot /nowhere/at/all.png --after 0", 3, "/nowhere/at/all.png")]
    [InlineData("--gallery", 3, "No screen", "SDL_VIDEO_DRIVER", "none")]
    [InlineData("--gallery", 3, "OpenGL 3.3", "MESA_GL_VERSION_OVERRIDE", "2.1")]
    public void What_is_wrong_or_missing_is_told_in_one_line(string switches, int code, string message,
        string variable = "LANG", string value = "C")
    {
        using var game = new GameProcess(switches, (variable, value));
        var (exitCode, output, errors) = game.Result;
        Assert.Equal(code, exitCode);
        Assert.Equal("", output);
        // Single both demands exactly one line and returns it. TrimEnd first drops the line break
        // at the end, which would count as a second, empty line.
        Assert.Contains(message, Assert.Single(errors.TrimEnd().Split('\n')));
    }

    [ScreenFact]
    public void A_player_who_starts_by_a_click_reads_what_is_missing()
    {
        using var screen = new VirtualScreen(1280, 720);
        using var game = new GameProcess("--seed 1", ("DISPLAY", screen.Name), ("SDL_VIDEO_DRIVER", "x11"), ("MESA_GL_VERSION_OVERRIDE", "2.1"));
        screen.WaitFor("a light box", () => screen.GetPixel(500, 290) is { Red: > 150, Green: > 150, Blue: > 150 });
    }

    [Fact]
    public void What_nobody_can_read_ends_nothing()
    {
        var game = Path.Combine(AppContext.BaseDirectory, "Kestrova.dll");
        // Each write to /dev/full fails, so the message is lost, yet the exit code must stay 2.
        using var shell = System.Diagnostics.Process.Start("sh", ["-c", $"dotnet '{game}' --sead 3 2>/dev/full"]);
        shell.WaitForExit();
        Assert.Equal(2, shell.ExitCode);
    }

    [Fact]
    public void A_home_that_cannot_be_written_is_told_with_the_way_out()
    {
        var start = new System.Diagnostics.ProcessStartInfo("dotnet", [Path.Combine(AppContext.BaseDirectory, "Kestrova.dll"), "--headless", "--after", "1", "--services", "off"])
        {
            RedirectStandardError = true, Environment = { ["XDG_DATA_HOME"] = "/dev/null" },
        };
        using var game = System.Diagnostics.Process.Start(start)!;
        Assert.Contains("choose another folder with --data", game.StandardError.ReadToEnd());
    }

    [ReleaseFact]
    public void A_normal_start_prints_nothing()
    {
        using var game = new GameProcess("--headless --after 8");
        Assert.Equal((0, "", ""), game.Result);
    }
}
