namespace Quorvanel.Catalog;

/// <summary>A part of a creature: boxes that move as one.</summary>
/// <param name="Placement">Where the part is while the creature stands still.</param>
/// <param name="Parent">
/// The name of the part that carries this one and is listed before it; null if the creature itself does.
/// </param>
public sealed record CreaturePart(string Name, PartPlacement Placement, string? Parent, IReadOnlyList<CreatureBox> Boxes);

/// <summary>
/// The parts and boxes of a kind of creature. The game builds its model from them, the content generator paints its skins.
/// </summary>
/// <param name="describe">Lists the parts. It is called when they are first needed.</param>
public class CreatureShape(string name, int skinWidth, int skinHeight, Action<CreatureBuilder> describe)
{
    /// <summary>The y coordinate of the ground.</summary>
    public const float Ground = 24;

    private readonly Lazy<IReadOnlyList<CreaturePart>> _parts = new(() =>
    {
        var builder = new CreatureBuilder();
        describe(builder);
        return builder.Finish(new SkinPacker(name, skinWidth, skinHeight));
    });

    public string Name => name;
    public int SkinWidth => skinWidth;
    public int SkinHeight => skinHeight;
    public IReadOnlyList<CreaturePart> Parts => _parts.Value;

    public CreaturePart this[string part] =>
        Parts.FirstOrDefault(known => known.Name == part) ?? throw new ArgumentException($"{name} has no part '{part}'.");
}
