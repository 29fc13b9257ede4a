namespace VoxelEngine;

/// <summary>A block with a picture on each side. <see cref="Block.faces"/> holds them by <see cref="BoxSide"/>.</summary>
public abstract class SidedBlock : Block
{
    protected SidedBlock() => faces = new Face[6];

    public Face front
    {
        get => faces[(int)BoxSide.Front];
        set => faces[(int)BoxSide.Front] = value;
    }

    public Face back
    {
        get => faces[(int)BoxSide.Back];
        set => faces[(int)BoxSide.Back] = value;
    }

    public Face right
    {
        get => faces[(int)BoxSide.Right];
        set => faces[(int)BoxSide.Right] = value;
    }

    public Face left
    {
        get => faces[(int)BoxSide.Left];
        set => faces[(int)BoxSide.Left] = value;
    }

    public Face top
    {
        get => faces[(int)BoxSide.Top];
        set => faces[(int)BoxSide.Top] = value;
    }

    public Face bottom
    {
        get => faces[(int)BoxSide.Bottom];
        set => faces[(int)BoxSide.Bottom] = value;
    }

    /// <summary>The same face on all six sides.</summary>
    public Face UnifiedFaces
    {
        set => Array.Fill(faces, value);
    }

    /// <summary>One tile on all six sides.</summary>
    public string unifiedFaces
    {
        set => UnifiedFaces = new Face(value);
    }

    /// <summary>One tile with holes in it on all six sides.</summary>
    public string unifiedAlphaFaces
    {
        set => UnifiedFaces = new Face(BlockMaterial.Standard_Alpha, value);
    }

    /// <summary>One tile all around.</summary>
    public string sideFaces
    {
        set => front = back = right = left = new Face(value);
    }

    /// <summary>One tile on top and bottom.</summary>
    public string yFaces
    {
        set => top = bottom = new Face(value);
    }
}
