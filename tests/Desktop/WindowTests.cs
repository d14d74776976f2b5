/*
 * Opens a named and then a hidden window, and checks that SDL still knows the program by the first
 * one's name.
 */
using Engine.Desktop;
using static SDL.SDL3;

namespace Desktop.Tests;

[Collection(Offscreen.CollectionName)]
public class WindowTests
{
    [Fact]
    public void A_hidden_window_leaves_the_program_its_name()
    {
        using var game = new GameWindow("Kestrova", 1280, 720);
        using var hidden = new GameWindow(GameWindow.HiddenTitle, 640, 360);
        Assert.Equal("Kestrova", SDL_GetAppMetadataProperty("SDL.app.metadata.name"));
    }
}
