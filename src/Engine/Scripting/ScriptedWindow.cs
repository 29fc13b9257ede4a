namespace Quorvanel.Engine;

/// <summary>A window whose keys and pointer are also moved by a script.</summary>
internal sealed class ScriptedWindow(Window window, ScriptPlayer player) : Window
{
    public override bool CapturesPointer
    {
        get => window.CapturesPointer;
        set => window.CapturesPointer = value;
    }

    public override string Clipboard
    {
        get => window.Clipboard;
        set => window.Clipboard = value;
    }

    public override Rect? TypingPlace
    {
        get => window.TypingPlace;
        set => window.TypingPlace = value;
    }

    public override IReadOnlyList<string> Languages => window.Languages;

    public override void OpenAddress(string address) => window.OpenAddress(address);

    public override void ChooseFile(string kind, string[] endings, Action<string?> chosen) =>
        window.ChooseFile(kind, endings, chosen);

    public override void ChooseNewFile(string proposedName, string kind, string[] endings, Action<string?> chosen) =>
        window.ChooseNewFile(proposedName, kind, endings, chosen);

    internal override void Pump()
    {
        window.Pump();
        player.Step();
    }
}
