namespace Quorvanel;

/// <summary>The source of a message: players or the game. As a filter, it says which messages are shown.</summary>
public enum MsgCategory { All, Players, System }

/// <summary>A message of the chat, which renders itself into a row.</summary>
public abstract class MsgData(MsgCategory category)
{
    private const double LiveSeconds = 6;

    public MsgCategory category { get; } = category;

    /// <summary>The real time from which on the message is only visible in the history.</summary>
    public double msgFinishTime { get; } = Time.Real + LiveSeconds;

    public abstract void Renderer(PanelMsg row);
}

/// <summary>A message with a line of text. Without a sender it comes from the game.</summary>
public sealed class MsgDataNormal(string? sender, string message, MsgCategory category) : MsgData(category)
{
    public MsgDataNormal(string message, MsgCategory category) : this(null, message, category) { }

    public string sender { get; } =
        string.IsNullOrEmpty(sender) ? VELocalization.Get("system_text") : VEColors.ColorTextIfNeed(sender, "FFAA55")!;

    public string message { get; } = VEColors.Highlight(message);

    public override void Renderer(PanelMsg row) => row.SetMessage($"{sender}: {message}".ReplaceLineEndings(" "));
}

/// <summary>A message with a line of texts and icons.</summary>
public sealed class MsgDataMedia(MsgMedia[] medias, MsgCategory category) : MsgData(category)
{
    public override void Renderer(PanelMsg row) => row.SetMediaMessage(medias);
}
