/*
 * Tests painting on a skin, from the ray that finds a texel to the file that stores it. The
 * constructor gives the editor a skin of noise, shows the panel and lets it run briefly, so each
 * test starts with the same picture. Some tests call the editor directly, while others click its
 * icons through the scene. Texture rows count from the lower edge.
 */
using System.Numerics;

namespace Quorvanel.Game.Tests;

[Collection(GameScene.Name)]
public sealed class SkinEditorTests : IDisposable
{
    private readonly GameScene _scene = new();
    private readonly PanelCraftSkin _editor;

    public SkinEditorTests()
    {
        Startup.Run();
        _editor = PanelsManager.GetUIPanel<PanelCraftSkin>();
        // The fixed seed repeats the same noise in each run, and noise makes a shifted or mirrored
        // texel likely to differ from its neighbour.
        var random = new Random(7);
        var noise = Enumerable.Range(0, 64 * 64).Select(_ => new Color32((byte)random.Next(256), (byte)random.Next(256), 9));
        _editor.itemSkin = ItemSkinsManager.AddSkinCustomized(ItemSkin.PlayerKind, new Texture(64, 64, [.. noise]))!;
        PanelsManager.ShowUIPanel<PanelCraftSkin>();
        _scene.Run(0.4);
    }

    public void Dispose() => _scene.Dispose();

    private Texture Skin => _editor.itemSkin.skin;

    [Theory]
    [InlineData(1, false)]
    [InlineData(2, true)]
    public void ARayMeetsTheTexelThatIsDrawnThere(int ratio, bool slim)
    {
        _editor.Figure.Wear(Skin, slim);
        var parts = Enum.GetValues<BodyPartEnum>().Select(_editor.Figure.GetBodyPart);
        foreach (var layer in parts.SelectMany(part => new[] { part.Body, part.Coat }))
        {
            layer.active = true;
            // Each face is four consecutive vertices. The weights 0.59, 0.3 and 0.11 add up to 1,
            // so the point lies inside the face, 0.3 along one edge and 0.11 along the other.
            foreach (var face in layer.mesh!.Vertices.ToArray().Chunk(4))
            {
                // The point is off the middle in both directions, so that a rotated or mirrored face is noticed.
                var point = face[0].Position * 0.59f + face[1].Position * 0.3f + face[3].Position * 0.11f;
                // The same weights give the texture position, scaled to texels: a coordinate of
                // 0.5 is texel 32 at ratio 1 and texel 64 at ratio 2.
                var texel = (face[0].Uv * 0.59f + face[1].Uv * 0.3f + face[3].Uv * 0.11f) * 64 * ratio;
                // The ray starts five units outside the face and points back at it, so it meets
                // this face from the front.
                var from = layer.Transform.ToWorld(point + 5 * face[0].Normal);
                var hit = layer.Raycast(new Ray(from, Vector3.Normalize(layer.Transform.ToWorld(point) - from)), ratio)!.Value;
                Assert.Equal(((int)texel.X, (int)texel.Y), (hit.uvX, hit.uvY));
            }
        }
    }

    [Fact]
    public void TheNearestShownBoxTakesThePaint()
    {
        var figure = _editor.Figure;
        // At height 18 the ray passes the arm and then the trunk. It must find the arm's body at
        // (40, 32) while the coat is hidden, the coat at (40, 16) once shown, and the trunk at
        // (16, 32) when both are off.
        var fromItsRight = new Ray(figure.Transform.ToWorld(new Vector3(-30, 18, 0)), figure.right);
        Assert.Equal(new SkinBlock(40, 32, 4, 12), figure.Raycast(fromItsRight)!.Value.Face);
        var arm = figure.GetBodyPart(BodyPartEnum.RightArm);
        arm.Coat.active = true;
        Assert.Equal(new SkinBlock(40, 16, 4, 12), figure.Raycast(fromItsRight)!.Value.Face);
        arm.Coat.active = arm.Body.active = false;
        Assert.Equal(new SkinBlock(16, 32, 4, 12), figure.Raycast(fromItsRight)!.Value.Face);
    }

    [Fact]
    public void AClickOnTheCornerOfTheFacePaintsFourOfNineTexelsIntoTheFile()
    {
        var before = Skin.Pixels.ToArray();
        Click("IconBrush4");
        // This is the middle of the corner texel (8, 55). A three by three brush there covers
        // columns 7 to 9 and rows 54 to 56, of which only columns 8 and 9 in rows 54 and 55 lie on
        // the face.
        var corner = _editor.Figure.Transform.ToWorld(new Vector3(-3.5f, 31.5f, -4));
        _editor.OnClickEvent(new Ray(corner - Vector3.UnitZ, Vector3.UnitZ));
        _editor.Quit();
        // Pending writes are finished before the skins are loaded again, so the comparison sees
        // the saved file.
        AtomicFile.Finish();
        ItemSkinsManager.LoadSkinsCustomized();

        var saved = ItemSkinsManager.GetSkinFromLocal(ItemSkin.PlayerKind, _editor.itemSkin.name)!.skin.Pixels.ToArray();
        var changed = Enumerable.Range(0, saved.Length).Where(at => saved[at] != before[at]).Select(at => (at % 64, at / 64));
        Assert.Equal([(8, 54), (9, 54), (8, 55), (9, 55)], changed);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void FiftyEditsAreTakenBackExactly(bool slimAndHD)
    {
        if (slimAndHD)
        {
            _editor.SwitchSkinSlim();
            _editor.SwitchHD();
        }
        // Taken after the switches, so the undone edits must lead back to the slim, doubled skin
        // and not to the first one.
        var before = Skin.Pixels.ToArray();
        var random = new Random(3);
        _editor.Figure.GetBodyPart(BodyPartEnum.Body).Coat.active = true;
        Click("IconBrush3");
        // Counts recorded operations instead of rounds, since a ray through a random point can
        // miss the figure.
        while (_editor.Tools.OperationCount < 50)
        {
            _editor.SetPaletteColor(new Color(random.NextSingle(), 0, 1));
            if (random.Next(8) == 0)
                _editor.CopyBodyPart((BodyPartEnum)random.Next(2, 6));
            else
                _editor.OnClickEvent(_editor.Events.RayThrough(new Vector2(random.Next(-120, 120), random.Next(-200, 250))));
        }
        // Without this check, edits that change nothing would let the undo test pass.
        Assert.NotEqual(before, Skin.Pixels.ToArray());
        for (var i = 0; i < 50; i++)
            Click("IconUndo");
        Assert.Equal(before, Skin.Pixels.ToArray());
    }

    [Fact]
    public void ACopiedArmIsMirroredInBothLayers()
    {
        _editor.CopyBodyPart(BodyPartEnum.LeftArm);
        // The outer lower corners of the front faces.
        Assert.Equal((Skin[44, 32], Skin[44, 16]), (Skin[39, 0], Skin[55, 0]));
    }

    [Fact]
    public void DoublingAndHalvingGivesTheSameTexture()
    {
        var before = Skin.Pixels.ToArray();
        _editor.SwitchHD();
        Assert.Equal(128, Skin.Width);
        _editor.SwitchHD();
        Assert.Equal(before, Skin.Pixels.ToArray());
    }

    [Fact]
    public void AMessageAppearsWhenASkinCannotBeSaved()
    {
        _scene.ExpectError("could not be written");
        var folder = ItemSkinCustomized.GetPathSkins(ItemSkin.PlayerKind);
        // A file with the folder's name makes each write into that folder fail.
        Directory.Delete(folder, recursive: true);
        File.WriteAllText(folder, "a file in place of the folder");

        _editor.Quit();

        Assert.True(PanelsManager.GetUIPanel<PanelPopupOk>().active);
    }

    private void Click(string icon)
    {
        var sprite = _editor.GameObject.GetComponentsBelow<Sprite>().First(sprite => sprite.SpriteName == icon);
        // World positions span 1 from the middle to the upper edge, so a sprite at y = 0.5 on a
        // virtual height of 720 is clicked at 180.
        _scene.Click(new Vector2(sprite.Transform.Position.X, sprite.Transform.Position.Y) * (Screen.VirtualHeight / 2));
    }
}
