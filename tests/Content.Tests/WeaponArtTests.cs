/*
 * Checks the meshes made from pixel art and the agreement between catalogue and drawings.
 * VEDim2Builder gives a flat image thickness, with a front, a back and walls along its outline,
 * while ReliefModel builds solid weapons from a drawing. Sizes are in texels and are divided by 16
 * in the mesh.
 */
using System.Numerics;
using SkiaSharp;

namespace Quorvanel.Content.Tests;

public class WeaponArtTests
{
    [Fact]
    public void AnOpaqueImageHasWallsOnlyAlongTheBorderOfItsPart()
    {
        var mesh = new VEDim2Builder(Pixels.Draw(32, 16, canvas => canvas.Clear(SKColors.Red))).BuildItemMesh(16, 0, 16, 16);

        // Front and back take 8 vertices. The border of 16 by 16 texels has 64 edges, each with a
        // wall of 4 vertices, which adds 256.
        Assert.Equal(264, mesh.Positions.Length);
        Assert.Equal(4269, VEMeshSerializer.WriteMesh(mesh).Length);
        // The part starts at texel 16 of 32, so no coordinate may reach into the left half of the
        // image.
        Assert.Equal(0.5f, mesh.Uvs.Min(uv => uv.X));
    }

    [Fact]
    public void ALoneTexelIsWalledInWhereThePadsPutIt()
    {
        var image = new Pixels(12, 16) { [0, 15] = SKColors.Red };
        // The first 8 positions belong to front and back, so the rest are the walls.
        var walls = new VEDim2Builder(image).BuildItemMesh(0, 0, 12, 16, padL: 2, padR: 2).Positions[8..];

        Assert.Equal(16, walls.Length);
        // The pads widen the 12 columns to 16, so column 0 starts at 2 - 8 = -6 from the centre.
        // Row 15 is the lowest and spans -8 to -7.
        Assert.Equal(new Vector3(-6, -8, -0.5f) / 16, walls.Aggregate(Vector3.Min));
        Assert.Equal(new Vector3(-5, -7, 0.5f) / 16, walls.Aggregate(Vector3.Max));
    }

    [Fact]
    public void EveryFaceOfASolidModelShowsPaintAndLooksOutward()
    {
        var drawing = Handles.Hilt(Swatches.Strapped, Swatches.Gold).Ball(Swatches.Red, 4, 24, 7).Hole(4, 24, 2);
        var relief = new Relief(drawing, PixelGrid.Solid);
        var model = new ReliefModel(relief, pixelSize: 1).Build("pack", "paint");
        var texture = new FaceTexture(relief.Paint());

        // A coordinate on a transparent texel would leave a hole in the surface.
        Assert.All(model.uvs, uv => Assert.Equal(255, texture.At(uv).Alpha));
        // Four vertices make one face, so the first normal of each group is compared with the face
        // at the same place in the list from FacesOf.
        Assert.Equal(
            model.normals.Chunk(4).Select(normals => normals[0]),
            ReliefModel.FacesOf(model, relief.Paint(), Quaternion.Identity).Select(face => face.Normal));
    }

    [Fact]
    public void ACatalogueAndItsArtMustAgree()
    {
        var blank = new PixelDrawing();
        // Bow lacks a drawing, Hoe is not listed and Axe is drawn twice. All three problems must
        // arrive in one exception, in that order.
        var problem = Assert.Throws<InvalidDataException>(() =>
            WeaponChecks.Match(["Bow", "Axe"], ("Axe", blank), ("Axe", blank), ("Hoe", blank)));

        Assert.Equal("Bow is listed, but not drawn\nHoe is drawn, but not listed\nAxe is drawn twice", problem.Message);
        // With each key known but one, exactly one problem has to be found, and it must name that
        // key.
        Assert.Contains("gun_R16", Assert.Single(CatalogNames.FindMissing(key => key != "gun_R16")));
    }
}
