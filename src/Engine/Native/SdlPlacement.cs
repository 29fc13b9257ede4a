using SDL;
using static SDL.SDL3;

namespace Quorvanel.Engine.Native;

/// <summary>The size of the window and whether it fills the screen. The preferences store both for the next start.</summary>
internal sealed unsafe class SdlPlacement
{
    private const string HeightName = "window_height", FullScreenName = "window_full_screen";

    /// <summary>The height that is left free on the desktop for the window's title bar.</summary>
    private const int FrameHeight = 48;

    private readonly SDL_Window* _window;
    private readonly bool _isRemembered;

    /// <param name="isRemembered">False for a window whose size was given on the command line: it is not stored.</param>
    public SdlPlacement(SDL_Window* window, bool isRemembered)
    {
        _window = window;
        _isRemembered = isRemembered;
        if (!isRemembered)
            return;
        SDL_SetWindowAspectRatio(window, Screen.Shape, Screen.Shape);
        IsFullScreen = Preferences.Get(FullScreenName, 0) == 1;
    }

    public bool IsFullScreen
    {
        get => Has(SDL_WindowFlags.SDL_WINDOW_FULLSCREEN);
        set
        {
            SDL_SetWindowFullscreen(_window, value);
            if (_isRemembered)
                Preferences.Set(FullScreenName, value ? 1 : 0);
        }
    }

    public static (int Width, int Height) DisplaySize()
    {
        SDL_Rect display;
        return SDL_GetDisplayBounds(SDL_GetPrimaryDisplay(), &display) ? (display.w, display.h) : Screen.UsualSize;
    }

    /// <summary>
    /// Returns the size of a new window: as high as last time if the desktop has room, with the display's aspect ratio.
    /// </summary>
    public static (int Width, int Height) FirstSize()
    {
        var display = DisplaySize();
        var shape = Screen.ShapeOf(display.Width, display.Height);
        var height = Math.Max(Preferences.Get(HeightName, Screen.UsualSize.Height), SdlWindow.MinSize);
        SDL_Rect free;
        if (SDL_GetDisplayUsableBounds(SDL_GetPrimaryDisplay(), &free))
            height = Math.Min(height, Math.Min(free.h - FrameHeight, (int)(free.w / shape)));
        return ((int)MathF.Round(height * shape), height);
    }

    /// <summary>Stores the size that the player has just given the window.</summary>
    public void Remember()
    {
        if (!_isRemembered || Has(SDL_WindowFlags.SDL_WINDOW_FULLSCREEN | SDL_WindowFlags.SDL_WINDOW_MAXIMIZED))
            return;
        int width, height;
        SDL_GetWindowSize(_window, &width, &height);
        Preferences.Set(HeightName, height);
    }

    private bool Has(SDL_WindowFlags flags) => (SDL_GetWindowFlags(_window) & flags) != 0;
}
