namespace VoxelEngine;

/// <summary>Shows a chunk of a map, or something a game puts beside the chunks.</summary>
public sealed class VEChunkRenderer : VERenderer
{
    /// <summary>
    /// Hands a new mesh to the graphics card now, also while it is hidden. Left to the first picture of a map, all of them
    /// together would make the game stutter.
    /// </summary>
    public void RefreshMesh()
    {
        if (mesh != null)
            Rendering.Prepare(mesh);
    }
}
