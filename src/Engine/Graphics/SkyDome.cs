using System.Numerics;

namespace Quorvanel.Engine;

/// <summary>
/// The sphere on which the sky is drawn. Its vertex positions are directions. They are so dense that the shader can compute
/// the sky's colours for each vertex instead of each pixel.
/// </summary>
internal static class SkyDome
{
    private const int Columns = 36;

    // The heights of the rings of vertices, which are close together near the horizon, where the colours change fast.
    private static readonly float[] _heights =
        [-1, -0.8f, -0.55f, -0.35f, -0.2f, -0.1f, -0.04f, 0, 0.04f, 0.1f, 0.18f, 0.28f, 0.4f, 0.55f, 0.7f, 0.83f, 0.94f, 1];

    public static Mesh Mesh { get; } = Make();

    private static Mesh Make()
    {
        var directions = new List<Vector3>();
        for (var row = 1; row < _heights.Length; row++)
        {
            for (var column = 0; column < Columns; column++)
            {
                directions.Add(Direction(column, row - 1));
                directions.Add(Direction(column, row));
                directions.Add(Direction(column + 1, row));
                directions.Add(Direction(column + 1, row - 1));
            }
        }
        var mesh = new Mesh { Name = "Sky" };
        mesh.SetVertices(directions.ToArray(), [], [], []);
        mesh.AddQuads(0, directions.Count / 4);
        return mesh;
    }

    private static Vector3 Direction(int column, int row)
    {
        var (sine, cosine) = MathF.SinCos(column * MathF.Tau / Columns);
        var reach = MathF.Sqrt(1 - _heights[row] * _heights[row]);
        return new Vector3(sine * reach, _heights[row], cosine * reach);
    }
}
