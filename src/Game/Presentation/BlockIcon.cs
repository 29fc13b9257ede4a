/*
 * Renders a picture of a block by building its mesh in the shared MeshBuilder, showing it to a
 * temporary camera and capturing what that sees. The mesh and both objects exist only during the
 * call, while the caller keeps the texture.
 */
namespace Quorvanel;

/// <summary>A small picture of a block, seen from above one of its edges.</summary>
internal static class BlockIcon
{
    private const int Size = 128;

    public static Texture Draw(Block block)
    {
        var builder = MeshBuilder.instance;
        // The builder is shared, so geometry left from earlier use would otherwise appear in the
        // picture.
        builder.Clear();
        block.builder.Build(builder);
        // In full daylight.
        builder.AddColors(new Color32(255, 0, 0), builder.vertices.count);
        var shown = new GameObject(block.name) { Layer = VEConfiguration.LayerPreview }.AddComponent<MeshRenderer>();
        shown.Mesh = builder.ToMesh();
        shown.Materials = builder.GetMaterials(BlocksManager.materials);

        var camera = new GameObject("Icon").AddComponent<Camera>();
        camera.LayerMask = 1u << VEConfiguration.LayerPreview;
        camera.IsOrthographic = true;
        camera.Transform.LocalEuler = new Vector3(30, 45, 0);
        camera.Transform.Position = shown.Bounds.Center - camera.Transform.Forward * 10;
        // Half the diagonal of the bounds, about 0.87 for a unit cube, does not depend on the
        // viewing angle.
        camera.OrthographicSize = shown.Bounds.Size.Length() / 2;
        var picture = VECamera.CaptureScreeshot(camera, Size);
        picture.Name = block.name;

        shown.Mesh?.Destroy();
        shown.GameObject.Destroy();
        camera.GameObject.Destroy();
        return picture;
    }
}
