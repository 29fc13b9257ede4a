using SDL;
using static SDL.SDL3;

namespace Quorvanel.Engine.Tests;

/// <summary>Tests of keys that reach the window between two frames, as on a slow machine.</summary>
public sealed class KeyboardTests
{
    /// <summary>The first key gives the focus to an input, which gets the letters after it.</summary>
    [DrawnFact]
    public void EachKeyPressHasAFrameOfItsOwn() => DrawnScene.Run(_ =>
    {
        Press(SDL_Scancode.SDL_SCANCODE_T, SDL_Keymod.SDL_KMOD_NONE);
        Press(SDL_Scancode.SDL_SCANCODE_H, SDL_Keymod.SDL_KMOD_LSHIFT);
        Press(SDL_Scancode.SDL_SCANCODE_TAB, SDL_Keymod.SDL_KMOD_NONE);
        Assert.Equal("", ReadFrame());
        DrawnScene.Window.TypingPlace = new Rect(0, 0, 10, 10);
        Assert.Equal("H", ReadFrame());
        Assert.Equal("", ReadFrame());
        DrawnScene.Window.TypingPlace = null;
    });

    private static unsafe void Press(SDL_Scancode code, SDL_Keymod held)
    {
        var press = new SDL_Event { key = { type = SDL_EventType.SDL_EVENT_KEY_DOWN, scancode = code, mod = held, down = true } };
        SDL_PushEvent(&press);
        press.key.type = SDL_EventType.SDL_EVENT_KEY_UP;
        SDL_PushEvent(&press);
    }

    private static string ReadFrame()
    {
        Input.BeginFrame();
        DrawnScene.Window.Pump();
        return string.Concat(Input.Presses.Select(press => press.Text));
    }
}
