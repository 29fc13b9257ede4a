/*
 * Checks that an icon is cropped to the model's outline and keeps its transparency, by drawing one
 * half-transparent red box.
 */
using System.Numerics;
using Quorvanel.Engine.Tests;

namespace Quorvanel.Game.Tests;

[Collection(GameScene.Name)]
public sealed class IconGeneratorTests
{
    [DrawnFact]
    public void AnIconIsCutToItsModelAndKeepsWhatIsSeeThrough() => DrawnScene.Run(_ =>
    {
        var board = new GameObject("Board").Transform;
        Assert.Null(VEIconGenerator.instance.GenerateIcon(board, Vector3.Zero));

        // The box lies away from the board's origin and is twice as high as wide, so at a height
        // of 96 it must give a width of 48. In the square icon of 128 it covers the middle 64
        // columns, which leaves 28 and 100 clear.
        var renderer = board.CreateChild<MeshRenderer>("Box", new Vector3(5, 6, 7));
        renderer.Transform.LocalScale = new Vector3(1, 2, 0.001f);
        renderer.Mesh = VEBoxBuilder.Instance.BuildSimpleBox(1);
        renderer.Material = new Material(Shaders.UnlitSeeThrough) { Color = new Color(1, 0, 0, 0.5f) };
        var narrow = VEIconGenerator.instance.GenerateIcon(board, Vector3.Zero, new() { dimension = 96, nonSqure = true })!;
        var square = VEIconGenerator.instance.GenerateIcon(board, Vector3.Zero)!;

        Assert.Equal((48, 96), (narrow.Width, narrow.Height));
        Assert.Equal((128, 0, 0), (square.Width, square[28, 64].A, square[100, 64].A));
        Assert.InRange(square[64, 64].A, 125, 130);
        Assert.InRange(square[64, 64].R, 250, 255);
    });
}
