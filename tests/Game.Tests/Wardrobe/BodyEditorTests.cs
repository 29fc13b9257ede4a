/*
 * Exercises the editor for body shapes through its panel: growing and shrinking parts, moving
 * joints, previewing and saving. Open hands a fresh deformation to the panel and then shows it,
 * and the tests work on the panel's Shape and Data. The game scene is disposed after each test.
 */
using System.Numerics;
using static Quorvanel.BodyPartEnum;

namespace Quorvanel.Game.Tests;

[Collection(GameScene.Name)]
public sealed class BodyEditorTests : IDisposable
{
    private readonly GameScene _scene = new();

    public BodyEditorTests() => Startup.Run();

    public void Dispose() => _scene.Dispose();

    [Theory]
    [InlineData(false, false, Body, 24, 28, 32)]
    [InlineData(false, true, Head, 64, 48, 64)]
    [InlineData(true, false, Body, 32, 36, 40)]
    public void APartGrowsUntilTheWholeBodyIsAtItsLimit(bool is4Legs, bool isHD, BodyPartEnum part, int x, int y, int z)
    {
        var editor = Open(is4Legs);
        if (isHD)
            editor.SwitchHD();
        editor.SelectPart(part);
        // The axes are exhausted one after the other, 30 steps each, so the expected size is what
        // the limit leaves after x, then y, then z.
        foreach (var axis in new[] { Vector3i.right, Vector3i.up, Vector3i.forward })
        {
            for (var i = 0; i < 30; i++)
                editor.Shape.Scale(part, axis);
        }
        Assert.Equal(new Vector3i(x, y, z), editor.Data.dimension);
        editor.DeformationCrafted.DeformationData.Check();
    }

    [Fact]
    public void JointsStayOnAPartThatShrinksAndNoSideVanishes()
    {
        var editor = Open(is4Legs: false);
        var shoulder = editor.Shape.JointsOf(Body)[1];
        Assert.Equal(new Vector3(-4, 5, 0), editor.Shape.PlaceOf(shoulder));
        // Ten steps down move the joint by only 4, from y = 5 to 1, because the part stops
        // shrinking before it has no height left.
        for (var i = 0; i < 10; i++)
            editor.Shape.Scale(Body, Vector3i.down);
        Assert.Equal(new Vector3(-4, 1, 0), editor.Shape.PlaceOf(shoulder));
        // The joint sits at the upper edge of the shrunken part, so only the way down is open.
        Assert.False(editor.Shape.CanMove(shoulder, Vector3i.up));
        Assert.True(editor.Shape.CanMove(shoulder, Vector3i.down));
    }

    /// <summary>Moving a joint off the middle shows whether the editor and the model agree about left and front.</summary>
    [Theory]
    [InlineData(false, RightArm)]
    [InlineData(false, LeftLeg)]
    [InlineData(true, Head)]
    public void APartHangsFromThePointThatItsMarkerShows(bool is4Legs, BodyPartEnum part)
    {
        var editor = Open(is4Legs);
        editor.SelectPart(part);
        editor.Data.AddBlock(Vector3i.zero, Color.White);
        var joint = editor.Shape.JointsOf(part)[0];
        // Subtracting one axis from the other shifts the joint on both, so a swapped sign on
        // either would move the marker away from the pivot.
        editor.AdjustJoint(joint, joint.Axes[0] - joint.Axes[1]);
        editor.UpdateJoints(joint);
        var marker = editor.Events.Models.GameObject.GetComponentsBelow<LineRenderer>()
            .First(lines => lines.GameObject.Name == "Joints");
        var marked = editor.Events.Models.ToLocal(marker.Transform.ToWorld(editor.Shape.PlaceOf(joint)));

        editor.SetIsPreviewing(true);
        var model = editor.GameObject.GetComponentsBelow<MobDeformation>().Single();
        // The parent of the mesh is the pivot it hangs from; its position in the mesh's own space
        // must match the marked point.
        var box = model.GameObject.GetComponentsBelow<MeshRenderer>().Single().Transform;
        Assert.True(Vector3.Distance(marked, box.ToLocal(box.Parent!.Position)) < 0.01f);
    }

    [Fact]
    public void ABodyWithTooManyDetailsToBeShownIsSavedWithAWarning()
    {
        var editor = Open(is4Legs: false);
        editor.SwitchHD();
        editor.SelectPart(Head);
        for (var i = 0; i < 30; i++)
            editor.Shape.Scale(Head, Vector3i.one);
        var (min, max) = (editor.Data.min_block, editor.Data.max_block);
        // The upper bound is inclusive here, hence the subtraction of one. Filling only cells with
        // an even coordinate sum makes a checkerboard: no two blocks share a side, so no side is
        // hidden by a neighbour.
        Map.ExecuteForBlocks(min, max - Vector3i.one, (x, y, z) =>
        {
            if ((x + y + z & 1) == 0)
                editor.Data.AddBlock(new Vector3i(x, y, z), Color.White);
        });
        editor.Quit();

        Assert.True(PanelsManager.GetUIPanel<PanelPopupOk>().active);
    }

    private static PanelCraftDeformation Open(bool is4Legs)
    {
        // The deformation is assigned before the panel is shown, so that the panel opens with it.
        PanelsManager.GetUIPanel<PanelCraftDeformation>().DeformationCrafted = ItemDeformationsManager.CreateDeformation(is4Legs);
        return PanelsManager.ShowUIPanel<PanelCraftDeformation>();
    }
}
