namespace Quorvanel.Content;

/// <summary>Every sprite of the interface.</summary>
internal static class InterfaceSprites
{
    public static readonly IReadOnlyList<Sprite> All =
    [
        .. Panels.All,
        .. Cells.All,
        .. Buttons.All,
        .. Bars.All,
        .. Navigation.All,
        .. Currency.All,
    ];
}
