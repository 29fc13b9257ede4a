/*
 * Builds the sixteen coloured variants of one block, which share an id and a form but differ in
 * name, sub-type and tile.
 */
namespace Quorvanel.Content;

/// <summary>A block that is available in the sixteen colours.</summary>
internal sealed class Dyed(string name, byte id, string tile, BlockForm form = BlockForm.Cube)
{
    /// <summary>
    /// The position of a word becomes the sub-type, so the order must match Colors.Dyes and the
    /// properties below.
    /// </summary>
    private static readonly string[] _words =
    [
        "White", "Orange", "Magenta", "Light Blue", "Yellow", "Lime", "Pink", "Gray",
        "Light Gray", "Cyan", "Purple", "Blue", "Brown", "Green", "Red", "Black",
    ];

    /// <summary>
    /// Built once per instance. Sub 3 gives a name that starts with "Light Blue" and a tile that
    /// ends with the name of dye 3.
    /// </summary>
    public IReadOnlyList<MapBlock> All { get; } =
        [.. _words.Select((word, sub) => new MapBlock($"{word} {name}", id, sub, tile + Colors.Dyes[sub].Name, form))];

    public MapBlock White => All[0];
    public MapBlock Orange => All[1];
    public MapBlock Magenta => All[2];
    public MapBlock LightBlue => All[3];
    public MapBlock Yellow => All[4];
    public MapBlock Lime => All[5];
    public MapBlock Pink => All[6];
    public MapBlock Gray => All[7];
    public MapBlock LightGray => All[8];
    public MapBlock Cyan => All[9];
    public MapBlock Purple => All[10];
    public MapBlock Blue => All[11];
    public MapBlock Brown => All[12];
    public MapBlock Green => All[13];
    public MapBlock Red => All[14];
    public MapBlock Black => All[15];
}
