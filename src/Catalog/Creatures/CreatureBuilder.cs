global using BoxSize = (int Width, int Height, int Depth);
global using Xyz = (double X, double Y, double Z);

namespace Quorvanel.Catalog;

/// <summary>
/// Builds the parts of a <see cref="CreatureShape"/>: each call of Part begins a part, and the boxes after it belong to that
/// part.
/// </summary>
public sealed class CreatureBuilder
{
    private static readonly (int U, int V) _anywhere = (-1, -1);

    private readonly List<CreaturePart> _parts = [];
    private List<CreatureBox> _boxes = [];

    /// <summary>Begins a part of the creature.</summary>
    /// <param name="at">The point about which the part turns.</param>
    /// <param name="turn">The angles of the part at rest, in degrees.</param>
    /// <param name="on">The part that carries this one.</param>
    public CreatureBuilder Part(string name, Xyz at = default, Xyz turn = default, string? on = null) =>
        Part(name, Place(at, turn), on);

    public CreatureBuilder Part(string name, PartPlacement placement, string? on = null)
    {
        if (_parts.Exists(part => part.Name == name) || on != null && !_parts.Exists(part => part.Name == on))
            throw new ArgumentException($"The part '{name}' is there twice, or comes before the one that carries it.");
        _boxes = [];
        _parts.Add(new CreaturePart(name, placement, on, _boxes));
        return this;
    }

    /// <summary>Adds a box to the last part.</summary>
    /// <param name="uv">Where the net of the box lies in the skin. Without it, a free place is found.</param>
    /// <param name="at">The point within the part about which the box is turned, and from which its corner is counted.</param>
    public CreatureBuilder Box(
        string name, Xyz corner, BoxSize size, (int U, int V)? uv = null, Xyz at = default, Xyz turn = default,
        double grow = 0, bool mirror = false, bool twoSided = false)
    {
        _boxes.Add(new CreatureBox(name, ToVector(corner), size.Width, size.Height, size.Depth)
        {
            Net = uv ?? _anywhere,
            Placement = Place(at, turn),
            Growth = (float)grow,
            IsMirrored = mirror,
            IsDoubleSided = twoSided,
        });
        return this;
    }

    /// <summary>Adds a box and its mirror image on the other side of the part.</summary>
    public CreatureBuilder Pair(
        string name, Xyz corner, BoxSize size, (int U, int V)? uv = null, Xyz at = default, Xyz turn = default, double grow = 0)
    {
        Box(name, corner, size, uv, at, turn, grow);
        _boxes.Add(_boxes[^1].Mirrored);
        return this;
    }

    /// <summary>Adds the mirror image of the last part, on the other side of the body.</summary>
    /// <param name="at">The point about which the mirrored part turns, if it is not the mirrored one of the original.</param>
    /// <param name="on">The part that carries the mirrored part, if it is not the one that carries the original.</param>
    public CreatureBuilder Opposite(string name, Xyz? at = null, string? on = null)
    {
        var other = _parts[^1];
        var placement = other.Placement.Mirrored;
        Part(name, at is { } point ? placement with { Point = ToVector(point) } : placement, on ?? other.Parent);
        _boxes.AddRange(other.Boxes.Select(box => box.Mirrored));
        return this;
    }

    /// <summary>Adds the last part once more, at another place.</summary>
    public CreatureBuilder Again(string name, Xyz at)
    {
        var other = _parts[^1];
        Part(name, other.Placement with { Point = ToVector(at) }, other.Parent);
        _boxes.AddRange(other.Boxes);
        return this;
    }

    internal static PartPlacement Place(Xyz at, Xyz turn) => new(ToVector(at), ToVector(turn));

    /// <summary>Finds a place in the skin for the net of each box that has none.</summary>
    internal IReadOnlyList<CreaturePart> Finish(SkinPacker packer)
    {
        var boxes = _parts.SelectMany(part => part.Boxes).ToList();
        foreach (var box in boxes.Where(box => box.Net != _anywhere))
            packer.Reserve(box);
        var nets = boxes.Where(box => box.Net == _anywhere).DistinctBy(NetKey)
            .OrderByDescending(box => (box.Width + box.Depth) * (box.Height + box.Depth))
            .ToDictionary(NetKey, packer.Place);
        return [.. _parts.Select(part => part with { Boxes = [.. part.Boxes.Select(WithNet)] })];

        CreatureBox WithNet(CreatureBox box) => box.Net == _anywhere ? box with { Net = nets[NetKey(box)] } : box;
    }

    private static (string, BoxSize) NetKey(CreatureBox box) => (box.Name, (box.Width, box.Height, box.Depth));

    private static Vector3 ToVector(Xyz value) => new((float)value.X, (float)value.Y, (float)value.Z);
}
