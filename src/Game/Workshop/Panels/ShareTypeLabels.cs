namespace Quorvanel;

/// <summary>The names of the document types in the interface.</summary>
internal static class ShareTypeLabels
{
    private static readonly string[] _icons =
        ["IconEmpty", "IconWsM", "IconWsA", "IconWsS", "IconWsH", "IconWsF", "IconWsC", "IconDefor"];

    public static string IconOf(WorkshopShareType type) => _icons[(int)type];

    /// <summary>Returns the localization key of a type's name.</summary>
    public static string KeyOf(WorkshopShareType type) => $"share_type_{(int)type}";
}
