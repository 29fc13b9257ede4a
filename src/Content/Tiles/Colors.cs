namespace Quorvanel.Content;

/// <summary>The pigments that many images share.</summary>
internal static class Colors
{
    public static readonly Pigment Grass = "#76B947";
    public static readonly Pigment Dirt = "#8A5F3C";
    public static readonly Pigment Stone = "#8B8F96";
    public static readonly Pigment Sand = "#E3D39A";
    public static readonly Pigment Brick = "#A9553F";
    public static readonly Pigment Water = "#3F86D9";
    public static readonly Pigment Lava = "#F2731C";
    public static readonly Pigment Snow = "#F3F8FC";
    public static readonly Pigment Iron = "#D5D9DC";
    public static readonly Pigment Gold = "#F7CB3B";
    public static readonly Pigment Steel = "#5D6673";
    public static readonly Pigment Night = "#2B2F3A";
    public static readonly Pigment Redstone = "#D0261E";
    public static readonly Pigment Stem = "#4C8C30";
    public static readonly Pigment Paper = "#F4EEDC";

    /// <summary>The sixteen dyes in the order of the game, with the names that tiles use.</summary>
    public static readonly (string Name, Pigment Pigment)[] Dyes =
    [
        ("white", "#EEF1F3"),
        ("orange", "#F0811F"),
        ("magenta", "#C750BD"),
        ("light_blue", "#55B7E8"),
        ("yellow", "#F9CB35"),
        ("lime", "#83CB27"),
        ("pink", "#F49BB9"),
        ("gray", "#515961"),
        ("silver", "#A3A9AD"),
        ("cyan", "#189BA3"),
        ("purple", "#8338B8"),
        ("blue", "#3A4BB5"),
        ("brown", "#7B4D2B"),
        ("green", "#5A7D22"),
        ("red", "#B9322C"),
        ("black", "#23252C"),
    ];

    /// <summary>The woods: the name in the names of their plank tiles, and the pigments of boards, bark and leaves.</summary>
    public static readonly (string Name, Pigment Plank, Pigment Bark, Pigment Leaf)[] Woods =
    [
        ("oak", "#B98B54", "#7B5D38", "#4F9A35"),
        ("spruce", "#7F5A36", "#5A4027", "#387B50"),
        ("birch", "#DCC68E", "#E6E4DB", "#86B957"),
        ("jungle", "#B6784F", "#5E5A2C", "#3B8C22"),
        ("acacia", "#CB6D38", "#7C756B", "#93A63A"),
        ("big_oak", "#5F4029", "#493725", "#357832"),
    ];
}
