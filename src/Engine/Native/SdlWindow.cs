using System.Collections.Concurrent;
using System.Numerics;
using System.Text;
using SDL;
using static SDL.SDL3;

namespace Quorvanel.Engine.Native;

/// <summary>A window on the desktop, drawn with OpenGL.</summary>
public sealed unsafe class SdlWindow : Window, IDisposable
{
    internal const int MinSize = 200;

    private static readonly Key[] _keys = MapKeys();
    private static readonly Key[] _mouseButtons = [Key.None, Key.Mouse1, Key.Mouse3, Key.Mouse2, Key.Mouse4, Key.Mouse5];

    private readonly SDL_Window* _window;
    private readonly SDL_GLContextState* _context;
    private readonly SdlPlacement _placement;
    private readonly ConcurrentQueue<Action> _dialogResults = [];

    /// <summary>The events that no frame has handled yet, each with the text that it types.</summary>
    private readonly Queue<(SDL_Event Event, string? Text)> _events = [];

    // The index of a finger in this list is its id in the game; null marks a free id.
    private readonly List<SDL_FingerID?> _fingers = [];
    private Rect? _typingPlace;
    private bool _hasLostFocus;

    /// <param name="size">
    /// The size in units of the desktop, which may cover several pixels each. Null for the display's aspect ratio and the
    /// size that the player gave the window last time.
    /// </param>
    /// <exception cref="NoWindowException">There is no display, or its graphics driver is too old.</exception>
    public SdlWindow(string title, (int Width, int Height)? size)
    {
        // Without this hint, touches would also be reported as mouse events.
        SDL_SetHint(SDL_HINT_TOUCH_MOUSE_EVENTS, "0"u8);
        SDL_SetAppMetadata(title, (string?)null!, title);
        if (!SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_VIDEO))
            throw new NoWindowException($"No display to open a window on: {SDL_GetError()}");

        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MAJOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MINOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_PROFILE_MASK, SDL_GL_CONTEXT_PROFILE_CORE);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_FLAGS, SDL_GL_CONTEXT_FORWARD_COMPATIBLE_FLAG);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_DEPTH_SIZE, 24);
        var (width, height) = size ?? SdlPlacement.FirstSize();
        _window = SDL_CreateWindow(title, width, height, SDL_WindowFlags.SDL_WINDOW_OPENGL
            | SDL_WindowFlags.SDL_WINDOW_RESIZABLE | SDL_WindowFlags.SDL_WINDOW_HIGH_PIXEL_DENSITY);
        _context = _window == null ? null : SDL_GL_CreateContext(_window);
        if (_context == null)
        {
            var problem = SDL_GetError();
            Dispose();
            throw new NoWindowException($"The graphics driver offers no OpenGL 3.3, which the game is drawn with: {problem}");
        }
        SDL_SetWindowMinimumSize(_window, MinSize, MinSize);
        UsesVsync = true;

        var (shapeWidth, shapeHeight) = size ?? SdlPlacement.DisplaySize();
        Screen.Start(shapeWidth, shapeHeight);
        var (pixelsAcross, pixelsUp) = SizeInPixels;
        Screen.Resize(pixelsAcross, pixelsUp);
        _placement = new SdlPlacement(_window, isRemembered: size == null);
    }

    /// <summary>The icon that the desktop shows for the window.</summary>
    public Texture? Icon
    {
        init
        {
            if (value == null)
                return;
            fixed (Color32* pixels = value.Pixels)
            {
                var rows = SDL_CreateSurfaceFrom(
                    value.Width, value.Height, SDL_PIXELFORMAT_RGBA32, (nint)pixels, value.Width * sizeof(Color32));
                // Textures begin with the lowest row, icons with the highest.
                SDL_FlipSurface(rows, SDL_FlipMode.SDL_FLIP_VERTICAL);
                SDL_SetWindowIcon(_window, rows);
                SDL_FlipSurface(rows, SDL_FlipMode.SDL_FLIP_VERTICAL);
                SDL_DestroySurface(rows);
            }
        }
    }

    /// <summary>Whether drawing waits for the display's refresh (vsync).</summary>
    public bool UsesVsync
    {
        init => SDL_GL_SetSwapInterval(value ? 1 : 0);
    }

    public override bool CapturesPointer
    {
        get => SDL_GetWindowRelativeMouseMode(_window);
        set
        {
            if (value == CapturesPointer)
                return;
            // Only a pointer that is over the window can be captured.
            if (value && SDL_GetMouseFocus() != _window && !_hasLostFocus)
                CenterPointer();
            SDL_SetWindowRelativeMouseMode(_window, value);
            // The mouse's movement before the click that captures it must not turn the view. After that its movement is
            // reported even though the pointer stands still.
            if (value)
                Input.PointerMoved(Input.Pointer, -Input.PointerMovement);
            else if (!_hasLostFocus)
                CenterPointer();
        }
    }

    public override string Clipboard
    {
        get => SDL_GetClipboardText() ?? "";
        set => SDL_SetClipboardText(value);
    }

    public override Rect? TypingPlace
    {
        get => _typingPlace;
        set
        {
            if (_typingPlace == value)
                return;
            _typingPlace = value;
            if (value is not { } place)
            {
                SDL_StopTextInput(_window);
                return;
            }
            var density = SDL_GetWindowPixelDensity(_window);
            var corner = Screen.ToPixel(new(place.X, place.Top)) / density;
            var opposite = Screen.ToPixel(new(place.Right, place.Y)) / density;
            var area = new SDL_Rect
            {
                x = (int)corner.X, y = (int)corner.Y, w = (int)(opposite.X - corner.X), h = (int)(opposite.Y - corner.Y),
            };
            SDL_SetTextInputArea(_window, &area, 0);
            SDL_StartTextInput(_window);
        }
    }

    public override IReadOnlyList<string> Languages
    {
        get
        {
            var languages = new List<string>();
            using var locales = SDL_GetPreferredLocales();
            for (var i = 0; locales != null && i < locales.Count; i++)
            {
                var language = PtrToStringUTF8(locales[i].language) ?? "en";
                languages.Add(PtrToStringUTF8(locales[i].country) is { } country ? $"{language}-{country}" : language);
            }
            return languages;
        }
    }

    internal override bool IsSeen =>
        (SDL_GetWindowFlags(_window) & (SDL_WindowFlags.SDL_WINDOW_MINIMIZED | SDL_WindowFlags.SDL_WINDOW_OCCLUDED)) == 0;

    /// <summary>While a mouse button is held, the player may still drag the window by its title bar.</summary>
    private bool HasFocusAgain => (SDL_GetWindowFlags(_window) & SDL_WindowFlags.SDL_WINDOW_INPUT_FOCUS) != 0
        && SDL_GetGlobalMouseState(null, null) == 0;

    private (int Width, int Height) SizeInPixels
    {
        get
        {
            int width, height;
            SDL_GetWindowSizeInPixels(_window, &width, &height);
            return (width, height);
        }
    }

    // As for key presses, this is a Latin letter in Cyrillic and Greek layouts, too, and a digit above French letters.
    public override string CaptionOf(Key key)
    {
        var code = SDL_GetKeyFromScancode((SDL_Scancode)Array.IndexOf(_keys, key), SDL_Keymod.SDL_KMOD_NONE, key_event: true);
        return SDL_GetKeyName(code) is { Length: > 0 } caption ? caption : Keys.NameOf(key);
    }

    public override void OpenAddress(string address)
    {
        // The part of the address after the question mark may be a token, so it must not be logged.
        if (!SDL_OpenURL(address))
            Log.Warning($"Could not open {address.Split('?')[0]}: {SDL_GetError()}");
    }

    public override void ChooseFile(string kind, string[] endings, Action<string?> chosen) =>
        new SdlFileDialog(kind, endings, CallLater(chosen), () => LacksFileDialogs = true).Open(_window);

    public override void ChooseNewFile(string proposedName, string kind, string[] endings, Action<string?> chosen) =>
        new SdlFileDialog(kind, endings, CallLater(chosen), () => LacksFileDialogs = true).Save(_window, proposedName);

    public void Dispose()
    {
        if (_context != null)
            SDL_GL_DestroyContext(_context);
        if (_window != null)
            SDL_DestroyWindow(_window);
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_VIDEO);
    }

    /// <summary>Shows a message box without a window of the game, and waits until the player closes it.</summary>
    internal static void Tell(string title, string message) =>
        SDL_ShowSimpleMessageBox(SDL_MessageBoxFlags.SDL_MESSAGEBOX_ERROR, title, message, null);

    internal static nint FunctionNamed(string name) => SDL_GL_GetProcAddress(name);

    internal void Show() => SDL_GL_SwapWindow(_window);

    /// <summary>
    /// Handles the events until the second key press. That one waits for the next frame, because the first may change where it
    /// belongs: on a slow machine, letters are typed in the same frame as the Tab before them.
    /// </summary>
    internal override void Pump()
    {
        SDL_Event happened;
        while (SDL_PollEvent(&happened))
            _events.Enqueue((happened, TextOf(happened)));
        for (var hasPress = false; _events.TryPeek(out var next) && !(hasPress && IsPress(next.Event));)
        {
            _events.Dequeue();
            hasPress |= IsPress(next.Event);
            Handle(next.Event);
            if (next.Text is { Length: > 0 } && _typingPlace != null)
                Input.Typed(next.Text);
        }
        if (_hasLostFocus && HasFocusAgain)
            RegainFocus();
        while (_dialogResults.TryDequeue(out var callback))
            callback();
    }

    private void Handle(in SDL_Event happened)
    {
        switch (happened.Type)
        {
            case SDL_EventType.SDL_EVENT_QUIT:
                Loop.Quit();
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_PIXEL_SIZE_CHANGED:
                Screen.Resize(happened.window.data1, happened.window.data2);
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_RESIZED:
                _placement.Remember();
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST:
                _hasLostFocus = true;
                LoseFocus();
                break;
            case SDL_EventType.SDL_EVENT_KEYMAP_CHANGED:
                ChangeKeyboard();
                break;
            case SDL_EventType.SDL_EVENT_KEY_DOWN when IsFullScreenKey(happened.key):
                Input.Cancel(Key.LeftAlt);
                if (!happened.key.repeat)
                    _placement.IsFullScreen = !_placement.IsFullScreen;
                break;
            case SDL_EventType.SDL_EVENT_KEY_DOWN when KeyOf(happened.key.scancode) is var key and not Key.None:
                Input.KeyDown(key, happened.key.repeat, LetterOf(happened.key.key));
                break;
            case SDL_EventType.SDL_EVENT_KEY_UP:
                Input.KeyUp(KeyOf(happened.key.scancode));
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_MOTION:
                MovePointer(happened.motion.x, happened.motion.y, new Vector2(happened.motion.xrel, -happened.motion.yrel));
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN when happened.button.button < _mouseButtons.Length:
                MovePointer(happened.button.x, happened.button.y, Vector2.Zero);
                Input.KeyDown(_mouseButtons[happened.button.button]);
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP when happened.button.button < _mouseButtons.Length:
                MovePointer(happened.button.x, happened.button.y, Vector2.Zero);
                Input.KeyUp(_mouseButtons[happened.button.button]);
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_WHEEL:
                Input.WheelTurned(new Vector2(happened.wheel.x, happened.wheel.y));
                break;
            case SDL_EventType.SDL_EVENT_FINGER_DOWN:
                Input.TouchBegan(FingerDown(happened.tfinger.fingerID), PlaceOf(happened.tfinger));
                break;
            case SDL_EventType.SDL_EVENT_FINGER_MOTION when _fingers.IndexOf(happened.tfinger.fingerID) is >= 0 and var finger:
                Input.TouchMoved(finger, PlaceOf(happened.tfinger));
                break;
            case SDL_EventType.SDL_EVENT_FINGER_UP:
            case SDL_EventType.SDL_EVENT_FINGER_CANCELED:
                FingerUp(happened.tfinger);
                break;
        }
    }

    private void RegainFocus()
    {
        _hasLostFocus = false;
        if (!CapturesPointer)
            return;
        // The pointer may be over another program. It comes back only if it is captured anew.
        CapturesPointer = false;
        CapturesPointer = true;
    }

    private static bool IsPress(in SDL_Event happened) =>
        happened.Type == SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN
        || happened.Type == SDL_EventType.SDL_EVENT_KEY_DOWN && !happened.key.repeat;

    /// <summary>
    /// Returns the text that an event types. While no input has the focus, the system reports none, but the key before may
    /// still give it to one.
    /// </summary>
    private string? TextOf(in SDL_Event happened)
    {
        const SDL_Keymod shortcuts = SDL_Keymod.SDL_KMOD_CTRL | SDL_Keymod.SDL_KMOD_GUI | SDL_Keymod.SDL_KMOD_LALT;
        if (happened.Type == SDL_EventType.SDL_EVENT_TEXT_INPUT)
            return happened.text.GetText();
        if (happened.Type != SDL_EventType.SDL_EVENT_KEY_DOWN || _typingPlace != null || (happened.key.mod & shortcuts) != 0)
            return null;
        var letter = (int)SDL_GetKeyFromScancode(happened.key.scancode, happened.key.mod, key_event: false);
        return Rune.IsValid(letter) && !Rune.IsControl(new Rune(letter)) ? $"{new Rune(letter)}" : null;
    }

    private static bool IsFullScreenKey(in SDL_KeyboardEvent press) =>
        press.scancode == SDL_Scancode.SDL_SCANCODE_F11
        || press.scancode == SDL_Scancode.SDL_SCANCODE_RETURN && (press.mod & SDL_Keymod.SDL_KMOD_ALT) != 0;

    private void CenterPointer()
    {
        int width, height;
        SDL_GetWindowSize(_window, &width, &height);
        SDL_WarpMouseInWindow(_window, width / 2f, height / 2f);
    }

    private void MovePointer(float x, float y, Vector2 movement)
    {
        var density = SDL_GetWindowPixelDensity(_window);
        // A captured pointer counts as standing where it was before.
        var position = CapturesPointer ? Input.Pointer : Screen.ToVirtual(new Vector2(x, y) * density);
        Input.PointerMoved(position, movement * density);
    }

    private Vector2 PlaceOf(in SDL_TouchFingerEvent finger)
    {
        var (width, height) = SizeInPixels;
        return Screen.ToVirtual(new Vector2(finger.x * width, finger.y * height));
    }

    private int FingerDown(SDL_FingerID finger)
    {
        var free = _fingers.IndexOf(null);
        if (free < 0)
        {
            free = _fingers.Count;
            _fingers.Add(null);
        }
        _fingers[free] = finger;
        return free;
    }

    private void FingerUp(in SDL_TouchFingerEvent finger)
    {
        var number = _fingers.IndexOf(finger.fingerID);
        if (number < 0)
            return;
        _fingers[number] = null;
        Input.TouchEnded(number, PlaceOf(finger));
    }

    /// <summary>
    /// Wraps a callback so that it runs in a frame of the game, since dialogs report their result at any time and on any
    /// thread.
    /// </summary>
    private Action<string?> CallLater(Action<string?> chosen) => path => _dialogResults.Enqueue(() => chosen(path));

    private static Key KeyOf(SDL_Scancode code) => (uint)code < _keys.Length ? _keys[(int)code] : Key.None;

    private static Key? LetterOf(SDL_Keycode code) =>
        code is >= SDL_Keycode.SDLK_A and <= SDL_Keycode.SDLK_Z ? Key.A + (int)(code - SDL_Keycode.SDLK_A) : null;

    private static Key[] MapKeys()
    {
        var keys = new Key[(int)SDL_Scancode.SDL_SCANCODE_COUNT];
        for (var key = Key.A; key < Key.Mouse1; key++)
            keys[(int)SDL_GetScancodeFromName(Keys.NameOf(key))] = key;
        return keys;
    }
}
