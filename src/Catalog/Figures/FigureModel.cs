using System.Runtime.InteropServices;

namespace Quorvanel.Catalog;

/// <summary>A side of a box, in the space of its joint, and the part of the figure's texture that it shows.</summary>
/// <param name="Corner">The lower left corner of the side, seen from outside.</param>
/// <param name="From">The lower left corner of the side in the texture, from 0 to 1.</param>
public readonly record struct FigureQuad(Vector3 Corner, Vector3 Right, Vector3 Up, Vector2 From, Vector2 To);

/// <summary>A joint of the figure and the faces that move with it.</summary>
/// <param name="Parent">The index of the part that carries this one and is listed before it, or -1.</param>
/// <param name="Position">The position of the joint within its parent.</param>
public sealed record FigurePart(string Name, int Parent, Vector3 Position, FigureQuad[] Quads);

/// <summary>
/// The model of a human or an animated pet, as its file stores it. The figure stands on the origin and looks along +z.
/// </summary>
public sealed record FigureModel(FigurePart[] Parts)
{
    public const string Ending = ".figure";

    public static FigureModel Decode(byte[] bytes)
    {
        using var reader = new BinaryReader(new MemoryStream(bytes));
        var parts = new FigurePart[reader.ReadInt32()];
        for (var i = 0; i < parts.Length; i++)
        {
            var name = reader.ReadString();
            var parent = reader.ReadInt32();
            var position = new Vector3(reader.ReadSingle(), reader.ReadSingle(), reader.ReadSingle());
            var quads = new FigureQuad[reader.ReadInt32()];
            reader.ReadExactly(MemoryMarshal.AsBytes(quads.AsSpan()));
            parts[i] = new FigurePart(name, parent, position, quads);
        }
        return new FigureModel(parts);
    }

    public byte[] Encode()
    {
        var stream = new MemoryStream();
        using var writer = new BinaryWriter(stream);
        writer.Write(Parts.Length);
        foreach (var part in Parts)
        {
            writer.Write(part.Name);
            writer.Write(part.Parent);
            writer.Write(part.Position.X);
            writer.Write(part.Position.Y);
            writer.Write(part.Position.Z);
            writer.Write(part.Quads.Length);
            writer.Write(MemoryMarshal.AsBytes(part.Quads.AsSpan()));
        }
        return stream.ToArray();
    }
}
