namespace Quorvanel.Engine;

/// <summary>A window that also gets keys and pointer movements from a script.</summary>
internal sealed class ScriptedWindow(Window window, ScriptPlayer player) : Window
{
    /// <summary>
    /// The callbacks of open file dialogs. Nobody could use real ones, so each gets the file that the script chose, or none.
    /// </summary>
    private readonly Queue<Action<string?>> _dialogs = [];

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

    public override string CaptionOf(Key key) => window.CaptionOf(key);

    public override void OpenAddress(string address) => window.OpenAddress(address);

    public override void ChooseFile(string kind, string[] endings, Action<string?> chosen) => _dialogs.Enqueue(chosen);

    public override void ChooseNewFile(string proposedName, string kind, string[] endings, Action<string?> chosen) =>
        _dialogs.Enqueue(chosen);

    internal override bool IsSeen => window.IsSeen;

    internal override void Pump()
    {
        window.Pump();
        while (_dialogs.TryDequeue(out var callback))
            callback(player.ChosenFiles.TryDequeue(out var file) ? file : null);
        player.Step();
    }
}
