using System.Runtime.CompilerServices;
using static SDL.SDL3;

namespace Desktop.Tests;

/// Windows that tests open themselves need no screen. There can be only one at a time: such tests share a collection.
static class Offscreen
{
    public const string Windows = "windows";

    [ModuleInitializer]
    internal static void Choose() => SDL_SetHint(SDL_HINT_VIDEO_DRIVER, "offscreen");
}
