namespace Quorvanel.Engine;

/// <summary>The program's window and what the desktop offers with it.</summary>
public abstract class Window
{
    public static Window Main { get; internal set; } = new NullWindow();

    /// <summary>The player has turned to another program.</summary>
    public static event Action? LostFocus;

    /// <summary>While captured, the pointer is hidden and its movements turn the view.</summary>
    public abstract bool CapturesPointer { get; set; }

    public abstract string Clipboard { get; set; }

    /// <summary>
    /// Where on the virtual screen the player types; the system shows there how to write letters that have no keys.
    /// Null while keys are nothing but keys.
    /// </summary>
    public abstract Rect? TypingPlace { get; set; }

    /// <summary>The languages the player prefers, such as "de" or "zh-TW", the best first.</summary>
    public abstract IReadOnlyList<string> Languages { get; }

    /// <summary>Shows an address in the web browser.</summary>
    public abstract void OpenAddress(string address);

    /// <summary>Whether the system has shown to have no dialog for files: choosing one then returns null at once.</summary>
    public bool LacksFileDialogs { get; protected set; }

    /// <summary>Lets the player choose a file to open; returns null when nothing was chosen.</summary>
    /// <param name="kind">What the files are called, such as "Images".</param>
    /// <param name="endings">Their endings without a dot, such as "png".</param>
    /// <param name="chosen">Called in a later frame.</param>
    public abstract void ChooseFile(string kind, string[] endings, Action<string?> chosen);

    /// <summary>Lets the player choose where to save a file; returns null when nothing was chosen.</summary>
    public abstract void ChooseNewFile(string proposedName, string kind, string[] endings, Action<string?> chosen);

    /// <summary>False while it is minimised: nothing is drawn then.</summary>
    internal virtual bool IsSeen => true;

    /// <summary>Hands what happened since the last frame to <see cref="Input"/> and <see cref="Screen"/>.</summary>
    internal abstract void Pump();

    internal static void LoseFocus()
    {
        Input.ReleaseAll();
        LostFocus?.Invoke();
    }
}

/// <summary>No window: for tests, and for players without a screen.</summary>
public class NullWindow : Window
{
    public override bool CapturesPointer { get; set; }
    public override string Clipboard { get; set; } = "";
    public override Rect? TypingPlace { get; set; }
    public override IReadOnlyList<string> Languages => ["en"];

    public override void OpenAddress(string address) => Log.Info($"Asked to open {address.Split('?')[0]}");

    public override void ChooseFile(string kind, string[] endings, Action<string?> chosen) => chosen(null);

    public override void ChooseNewFile(string proposedName, string kind, string[] endings, Action<string?> chosen) =>
        chosen(null);

    internal override void Pump() { }
}
