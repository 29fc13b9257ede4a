namespace Quorvanel.Engine;

/// <summary>The program's window, and what the desktop offers with it: the clipboard, file dialogs and the web browser.</summary>
public abstract class Window
{
    public static Window Main { get; internal set; } = new NullWindow();

    /// <summary>Raised when the player switches to another program.</summary>
    public static event Action? LostFocus;

    /// <summary>Raised when the keyboard gets another layout, so that keys have other captions.</summary>
    public static event Action? KeyboardChanged;

    /// <summary>Whether the pointer is captured: hidden, with movements that turn the view.</summary>
    public abstract bool CapturesPointer { get; set; }

    public abstract string Clipboard { get; set; }

    /// <summary>
    /// The area of the virtual screen where the player types, beside which the system shows its input method (for Chinese,
    /// for example). Null while keys are used as mere keys.
    /// </summary>
    public abstract Rect? TypingPlace { get; set; }

    /// <summary>The languages that the player prefers, such as "de" or "zh-TW", the best first.</summary>
    public abstract IReadOnlyList<string> Languages { get; }

    /// <summary>Returns what is printed on a key in the player's keyboard layout.</summary>
    public abstract string CaptionOf(Key key);

    /// <summary>Opens an address in the web browser.</summary>
    public abstract void OpenAddress(string address);

    /// <summary>Whether the system turned out to have no file dialogs. Choosing a file then returns null at once.</summary>
    public bool LacksFileDialogs { get; protected set; }

    /// <summary>Lets the player choose a file to open; the callback gets null when nothing was chosen.</summary>
    /// <param name="kind">A name for this kind of file, such as "Images".</param>
    /// <param name="endings">The allowed file extensions without a dot, such as "png".</param>
    /// <param name="chosen">The callback, which is called in a later frame.</param>
    public abstract void ChooseFile(string kind, string[] endings, Action<string?> chosen);

    /// <summary>Lets the player choose where to save a file; the callback gets null when nothing was chosen.</summary>
    public abstract void ChooseNewFile(string proposedName, string kind, string[] endings, Action<string?> chosen);

    /// <summary>False while the window is minimised. Nothing is drawn then.</summary>
    internal virtual bool IsSeen => true;

    /// <summary>Passes the window's events since the last frame to <see cref="Input"/> and <see cref="Screen"/>.</summary>
    internal abstract void Pump();

    internal static void LoseFocus()
    {
        Input.ReleaseAll();
        LostFocus?.Invoke();
    }

    internal static void ChangeKeyboard() => KeyboardChanged?.Invoke();
}

/// <summary>A window that does not exist: for tests, and for players without a screen.</summary>
public class NullWindow : Window
{
    public override bool CapturesPointer { get; set; }
    public override string Clipboard { get; set; } = "";
    public override Rect? TypingPlace { get; set; }
    public override IReadOnlyList<string> Languages => ["en"];

    public override string CaptionOf(Key key) => Keys.NameOf(key);

    public override void OpenAddress(string address) => Log.Info($"Asked to open {address.Split('?')[0]}");

    public override void ChooseFile(string kind, string[] endings, Action<string?> chosen) => chosen(null);

    public override void ChooseNewFile(string proposedName, string kind, string[] endings, Action<string?> chosen) =>
        chosen(null);

    internal override void Pump() { }
}
