using System.Runtime.InteropServices;
using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Engine.Desktop;

/// <summary>Shows notifications through the desktop that the game runs on.</summary>
sealed unsafe class SystemNotifications : ISystemNotifications
{
    readonly List<uint> shown = [];

    // SDL has these functions, but its C# package doesn't know them yet.
    [DllImport("SDL3")] static extern uint SDL_ShowNotificationWithProperties(SDL_PropertiesID properties);
    [DllImport("SDL3")] static extern SDLBool SDL_RemoveNotification(uint notification);

    public bool Show(string title, string text, Picture? picture)
    {
        var properties = SDL_CreateProperties();
        SDL_SetStringProperty(properties, "SDL.notification.title", title);
        SDL_SetStringProperty(properties, "SDL.notification.message", text);
        var surface = SurfaceOf(picture?.Image);
        SDL_SetPointerProperty(properties, "SDL.notification.image", (nint)surface);
        var notification = SDL_ShowNotificationWithProperties(properties);
        SDL_DestroySurface(surface);
        SDL_DestroyProperties(properties);
        if (notification != 0)
            shown.Add(notification);

        return notification != 0;
    }

    static SDL_Surface* SurfaceOf(SKImage? image)
    {
        if (image is null)
            return null;

        var surface = SDL_CreateSurface(image.Width, image.Height, SDL_PIXELFORMAT_RGBA32);
        image.ReadPixels(new(image.Width, image.Height, SKColorType.Rgba8888, SKAlphaType.Unpremul), surface->pixels, surface->pitch, 0, 0);
        return surface;
    }

    public void Clear()
    {
        foreach (var notification in shown)
            SDL_RemoveNotification(notification);

        shown.Clear();
    }
}
