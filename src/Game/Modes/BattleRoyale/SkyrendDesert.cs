namespace Quorvanel;

/// <summary>
/// The sand around the city, which fades out towards the horizon.
/// Without it, the map would float in the sky when seen from the plane.
/// </summary>
public sealed class SkyrendDesert : VEComponent
{
    private const float Height = 4.9f;

    /// <summary>The rings of the sand's mesh, each with its distance from the map and the opacity of the sand.</summary>
    private static readonly (float Distance, byte Opacity)[] _rings = [(-1, 255), (60, 235), (160, 140), (340, 0)];

    private static readonly Color32 _sand = new(236, 217, 156);

    /// <param name="min">The map's minimum corner.</param>
    /// <param name="max">The map's maximum corner.</param>
    public void Surround(Vector3i min, Vector3i max)
    {
        var corners = new List<Vertex>();
        for (var ring = 1; ring < _rings.Length; ring++)
        {
            for (var side = 0; side < 4; side++)
            {
                Add(ring - 1, side);
                Add(ring, side);
                Add(ring, side + 1);
                Add(ring - 1, side + 1);
            }
        }
        var renderer = CreateChild<VERenderer>("Sand");
        var mesh = new Mesh { Name = "Desert" };
        mesh.SetVertices([.. corners]);
        mesh.AddQuads(0, corners.Count / 4);
        renderer.mesh = mesh;
        renderer.sharedMaterial = new Material(Shaders.UnlitSeeThroughTwoSided);

        void Add(int ring, int corner)
        {
            var (distance, opacity) = _rings[ring];
            var x = corner % 4 is 1 or 2 ? max.x + 1 + distance : min.x - distance;
            var z = corner % 4 is 2 or 3 ? max.z + 1 + distance : min.z - distance;
            corners.Add(new Vertex(new Vector3(x, Height, z), Vector3.UnitY, Vector2.Zero, _sand with { A = opacity }));
        }
    }
}
