namespace Quorvanel;

/// <summary>How the screens name each kind of shared thing.</summary>
internal static class ShareTypeLabels
{
    private static readonly string[] _icons =
        ["IconEmpty", "IconWsM", "IconWsA", "IconWsS", "IconWsH", "IconWsF", "IconWsC", "IconDefor"];

    public static string IconOf(WorkshopShareType type) => _icons[(int)type];

    /// <summary>The key of its name.</summary>
    public static string KeyOf(WorkshopShareType type) => $"share_type_{(int)type}";
}
