using System.Runtime.CompilerServices;
using static SDL.SDL3;

namespace Desktop.Tests;

/// <summary>Lets tests open windows without a screen. Only one window can be open at a time, so such tests share a collection.</summary>
static class Offscreen
{
    public const string CollectionName = "windows";

    [ModuleInitializer]
    internal static void Choose() => SDL_SetHint(SDL_HINT_VIDEO_DRIVER, "offscreen");
}
