/*
 * Runs the game on a virtual screen, with xdotool as the player's hands, and pixels or window
 * sizes as what the player sees. Inputs wait until the picture shows that the game is ready for
 * them.
 */
namespace Desktop.Tests;

public class WindowUseTests
{
    [ScreenFact]
    public void The_first_window_is_large_enough_for_a_large_screen()
    {
        using var screen = new VirtualScreen(3840, 2160);
        using var game = new GameProcess("--gallery controls", ("DISPLAY", screen.Name), ("SDL_VIDEO_DRIVER", "x11"));
        // This is two thirds of the screen each way.
        screen.WaitFor("a window", () => screen.RunInputTool("search --name Kestrova getwindowgeometry").Contains("2560x1440"));
    }

    [ScreenFact]
    public void A_person_clicks_quickly_resizes_the_window_and_ends_the_game()
    {
        using var screen = new VirtualScreen(1280, 720);
        using var game = new GameProcess("--gallery controls", ("DISPLAY", screen.Name), ("SDL_VIDEO_DRIVER", "x11"));

        screen.WaitFor("a switch that is off", () => screen.GetPixel(750, 388).Red > 100);   // the first pictures only show the background
        screen.RunInputTool("mousemove 750 388 click 1");   // pressed and released within one frame of the game
        screen.WaitFor("a switch that is on", () => screen.GetPixel(768, 388).Red > 200);

        var window = screen.RunInputTool("search --name Kestrova");
        screen.RunInputTool($"windowsize {window} 800 450");
        // The picture shrinks with the window: 800 / 1280 = 0.625, so the switch moves from (768,
        // 388) to about (480, 242).
        screen.WaitFor("a switch at a new place", () => screen.GetPixel(480, 242).Red > 200);

        game.Terminate();
        Assert.Equal((0, "", ""), game.Result);
    }
}
