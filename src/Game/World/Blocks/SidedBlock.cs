namespace VoxelEngine;

/// <summary>
/// A block with a separate texture for each side. <see cref="Block.faces"/> is indexed by <see cref="BoxSide"/>.
/// </summary>
public abstract class SidedBlock : Block
{
    protected SidedBlock() => faces = new Face[6];

    public Face front { set => faces[(int)BoxSide.Front] = value; }
    public Face back { set => faces[(int)BoxSide.Back] = value; }
    public Face right { set => faces[(int)BoxSide.Right] = value; }
    public Face left { set => faces[(int)BoxSide.Left] = value; }
    public Face top { set => faces[(int)BoxSide.Top] = value; }
    public Face bottom { set => faces[(int)BoxSide.Bottom] = value; }

    /// <summary>Sets one face for all six sides.</summary>
    public Face sharedFace
    {
        set => Array.Fill(faces, value);
    }

    /// <summary>Sets one tile for all six sides.</summary>
    public string unifiedFaces
    {
        set => sharedFace = new Face(value);
    }

    /// <summary>Sets one tile with holes for all six sides.</summary>
    public string unifiedAlphaFaces
    {
        set => sharedFace = new Face(BlockMaterial.Standard_Alpha, value);
    }

    /// <summary>Sets one tile for the four vertical sides.</summary>
    public string sideFaces
    {
        set => front = back = right = left = new Face(value);
    }

    /// <summary>Sets one tile for the top and the bottom.</summary>
    public string yFaces
    {
        set => top = bottom = new Face(value);
    }
}
