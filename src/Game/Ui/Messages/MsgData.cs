namespace Quorvanel;

/// <summary>Whose a message is; as a filter, which ones are shown.</summary>
public enum MsgCategory { All, Players, System }

/// <summary>A message, which knows how it is shown.</summary>
public abstract class MsgData(MsgCategory category)
{
    private const double LiveSeconds = 6;

    public MsgCategory category { get; } = category;

    /// <summary>From this real time on it is only found in the history.</summary>
    public double msgFinishTime { get; } = Time.Real + LiveSeconds;

    public abstract void Renderer(PanelMsg row);
}

/// <summary>A line of text. Without a sender it is the game that speaks.</summary>
public sealed class MsgDataNormal(string? sender, string message, MsgCategory category) : MsgData(category)
{
    public MsgDataNormal(string message, MsgCategory category) : this(null, message, category) { }

    public string sender { get; } =
        string.IsNullOrEmpty(sender) ? VELocalization.Get("system_text") : VEColors.ColorTextIfNeed(sender, "FFAA55")!;

    public string message { get; } = VEColors.Highlight(message);

    public override void Renderer(PanelMsg row) => row.SetMessage($"{sender}: {message}".ReplaceLineEndings(" "));
}

/// <summary>A line of texts and pictures.</summary>
public sealed class MsgDataMedia(MsgMedia[] medias, MsgCategory category) : MsgData(category)
{
    public override void Renderer(PanelMsg row) => row.SetMediaMessage(medias);
}
