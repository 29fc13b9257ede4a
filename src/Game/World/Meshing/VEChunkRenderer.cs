namespace VoxelEngine;

/// <summary>Renders a chunk of a map, or a mesh that a game mode adds to the map.</summary>
public sealed class VEChunkRenderer : VERenderer
{
    /// <summary>
    /// Uploads a new mesh to the graphics card now, even while it is hidden. If all meshes of a map were uploaded in the first
    /// frame that shows them, the game would stutter.
    /// </summary>
    public void RefreshMesh()
    {
        if (mesh != null)
            Rendering.Prepare(mesh);
    }
}
