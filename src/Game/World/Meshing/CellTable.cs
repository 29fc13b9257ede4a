namespace VoxelEngine;

/// <summary>The properties of a cell that lighting and meshing need.</summary>
[Flags]
public enum CellKind : byte
{
    /// <summary>The cell contains a block.</summary>
    Filled = 1,

    /// <summary>The cell stops light and hides the faces behind it.</summary>
    Solid = 2,

    /// <summary>The cell dims light.</summary>
    Dim = 4,

    /// <summary>The cell is a plain cube, whose faces are in the table.</summary>
    Cube = 8,

    Glowing = 16,
}

/// <summary>The material and the texture coordinates of one side of a cube.</summary>
public readonly record struct CubeSide(
    int Material, Vector2 LowerLeft, Vector2 UpperLeft, Vector2 UpperRight, Vector2 LowerRight);

/// <summary>
/// Tables of the properties of all possible cells, and of the faces of plain cubes. They are faster than asking the blocks.
/// </summary>
public static class CellTable
{
    private const int SubTypeTableSize = BlocksManager.TableSize << 4;

    /// <summary>The properties, indexed by the two bytes of a cell with the id in the lower one.</summary>
    public static readonly CellKind[] Kinds = new CellKind[ushort.MaxValue + 1];

    private static readonly BlockBuilder?[] _builders = new BlockBuilder[SubTypeTableSize];
    private static readonly int[] _firstSides = new int[SubTypeTableSize];
    private static CubeSide[] _sides = [];
    private static int _sideCount;

    /// <summary>Clears the table of faces, before all blocks are registered again.</summary>
    public static void BeginAnew() => _sideCount = 0;

    /// <summary>Registers all sub-types of an id.</summary>
    public static void Register(int id)
    {
        for (var data = 0; data < 256; data++)
        {
            var cell = new DataBlock(id, (byte)data);
            Kinds[id | data << 8] = FindKind(cell);
            if (data > DataBlock._bitSubType)
                continue;
            _builders[ToSubType(cell)] = cell.block?.builder;
            if (cell.block?.builder.CubeFaces is { } faces)
                _firstSides[ToSubType(cell)] = AddSides(faces);
        }
    }

    /// <summary>Returns the builder of a cell that contains a block.</summary>
    public static BlockBuilder BuilderOf(DataBlock cell) => _builders[ToSubType(cell)]!;

    /// <summary>Returns a side of a cell of the kind <see cref="CellKind.Cube"/>.</summary>
    public static ref readonly CubeSide SideOf(DataBlock cube, BoxSide side) =>
        ref _sides[_firstSides[ToSubType(cube)] + (int)side];

    private static int ToSubType(DataBlock cell) => cell.blockID << 4 | cell.data & DataBlock._bitSubType;

    private static CellKind FindKind(DataBlock cell)
    {
        if (cell.block is not { } block)
            return 0;
        var kind = CellKind.Filled;
        if (!cell.isTransparent)
            kind |= CellKind.Solid;
        else if (cell.alpha > 0)
            kind |= CellKind.Dim;
        if (!cell.isTransparent && block.builder.CubeFaces != null)
            kind |= CellKind.Cube;
        if (cell.glow > 0)
            kind |= CellKind.Glowing;
        return kind;
    }

    private static int AddSides(Face[] faces)
    {
        var first = _sideCount;
        _sideCount += faces.Length;
        if (_sideCount > _sides.Length)
            Array.Resize(ref _sides, _sideCount * 2);
        for (var i = 0; i < faces.Length; i++)
        {
            var uvs = faces[i].uvs;
            _sides[first + i] = new CubeSide(faces[i].materialID, uvs[0], uvs[1], uvs[2], uvs[3]);
        }
        return first;
    }
}
