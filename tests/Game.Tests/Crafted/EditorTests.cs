/*
 * Drives the crafting editors the way a player does, with clicks, drags, the wheel and buttons,
 * and checks the voxel data, the camera and what gets saved. Open creates a fresh item, gives it
 * to the editor of that name and shows the panel. OnScreen turns a point among the voxels into a
 * pointer position for the scene, while ClickSomewhere hands a ray straight to the editor.
 * Describe sums up data and drawn meshes in a string, so that two states can be compared.
 */
using System.Numerics;

namespace Quorvanel.Game.Tests;

[Collection(GameScene.Name)]
public sealed class EditorTests : IDisposable
{
    private readonly GameScene _scene = new();

    public EditorTests()
    {
        Startup.Run();
        _scene.Finish(VEPlayerData.LoadPlayerData());
    }

    public void Dispose() => _scene.Dispose();

    [Theory]
    [InlineData(nameof(PanelCraftWeapon))]
    [InlineData(nameof(PanelCraftHelmet))]
    [InlineData(nameof(PanelCraftCape))]
    [InlineData(nameof(PanelCraftArtifact))]
    [InlineData(nameof(PanelCraftDeformation))]
    public void UndoingFiftyRandomEditsRestoresTheItemAndItsIcon(string name)
    {
        var editor = Open(name);
        // The fixed seed repeats the same edits on each run, so a failure can be reproduced.
        var random = new Random(5);
        for (var i = 0; i < 150; i++)
            ClickSomewhere(editor, random);
        // The chunks are built anew so that the drawn vertices match the data when the first state
        // is described.
        editor.ReCreateChunks();
        var before = Describe(editor);

        // Clicks may miss the model, so the loop counts operations and not clicks. A mirrored
        // click can add two, so it may end at 49 or 50, and 50 presses of undo cover both.
        while (editor.Tools.OperationCount < 49)
        {
            editor.IsMirror = random.Next(2) == 0;
            editor.Tools.Choose((CraftTool)random.Next(3));
            editor.SetPaletteColor(new Color(random.NextSingle(), 0, 1));
            ClickSomewhere(editor, random);
        }
        Assert.NotEqual(before, Describe(editor));
        for (var i = 0; i < 50; i++)
            Click(editor, "ToolUndo");

        Assert.Equal(before, Describe(editor));
    }

    /// <summary>
    /// One coordinate of each point lies on a plane of the grid, and the others are in the middle
    /// of a cell and are rounded down, so -3.5 gives -4.
    /// </summary>
    [Theory]
    [InlineData(nameof(PanelCraftHelmet), 0.5f, 0, 1.5f, 0, 0, 1)]
    [InlineData(nameof(PanelCraftHelmet), 2.5f, -3.5f, 4, 2, -4, 4)]
    [InlineData(nameof(PanelCraftCape), 9.5f, 2.5f, -1, 9, 2, -1)]
    [InlineData(nameof(PanelCraftWeapon), -5.5f, 6.5f, 0, -6, 6, 0)]
    [InlineData(nameof(PanelCraftArtifact), -12.5f, -8, 20.5f, -13, -8, 20)]
    public void AClickOnTheGridPutsAVoxelUnderThePointer(string name, float x, float y, float z, int cellX, int cellY, int cellZ)
    {
        var editor = Open(name);
        editor.IsMirror = true;

        _scene.Click(OnScreen(editor, new Vector3(x, y, z)));

        Assert.Equal(editor.PaletteColor, editor.Data.GetColor(new(cellX, cellY, cellZ)));
        // The mirrored voxel lies at -x - 1, for example -3 for 2.
        Assert.Equal(editor.PaletteColor, editor.Data.GetColor(new(-cellX - 1, cellY, cellZ)));
        Assert.Equal(2, editor.Tools.OperationCount);
    }

    [Fact]
    public void TheRightButtonCarriesTheModelAlongAndTheWheelStopsBeforeIt()
    {
        var editor = Open(nameof(PanelCraftArtifact));
        editor.Data.AddBlock(new(0, 7, 0), Color.White);
        editor.ReCreateChunks();
        var target = OnScreen(editor, Vector3.Zero) + new Vector2(90, -40);

        _scene.Drag(Key.Mouse2, OnScreen(editor, Vector3.Zero), target);
        _scene.TurnWheel(2);
        // The origin of the model has to stay under the pointer through both the drag and the
        // zoom, within half a pixel.
        Assert.Equal(0, Vector2.Distance(target, OnScreen(editor, Vector3.Zero)), 0.5);
        // Moving the view must not count as an edit.
        Assert.Equal(0, editor.Tools.OperationCount);

        _scene.TurnWheel(40);
        var camera = editor.Events.Models.ToLocal(editor.Events.Camera.Transform.Position);
        // However far the wheel is turned, the camera stops 1 to 4 voxels outside the box of the
        // item.
        Assert.InRange(new Bounds(editor.Data.min_block, editor.Data.max_block).DistanceTo(camera), 1, 4);
    }

    [Fact]
    public void TheFloorHasALineForEachVoxelAndABoldOneBetweenBlocks()
    {
        var (thin, bold) = CraftGuides.GridLines(new Bounds(new(-16, -9, -24), new(16, -8, 24)), 16, [VEBoxSide.Top]);

        // A floor of 32 x 48 voxels has 33 + 49 lines. The bold ones are those between blocks, at
        // x = 0 and z = -8 and 8, while the outer edges stay thin. Each line has two ends in the
        // list.
        Assert.Equal((49 + 33 - 3, 3), (thin.Count / 2, bold.Count / 2));
        Assert.All(thin, end => Assert.Equal(-8, end.Y));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void WorkIsKeptAfterAWhileAndWhenAnotherScreenTakesOver(bool isSweptAway)
    {
        var editor = Open(nameof(PanelCraftArtifact));
        _scene.Click(Vector2.Zero);

        if (isSweptAway)
            PanelsManager.HideAllUIPanels();
        else
            _scene.Run(21);
        CraftedItems.LoadAll();
        _scene.Finish(CraftedItems.DrawMissingIcons());

        // After loading, the editor still holds its old data, so the comparison shows that the
        // item was read from the files.
        Assert.NotSame(editor.Data, ItemArtifactsManager.Artifacts[0].Artifact.data);
        Assert.NotNull(ItemArtifactsManager.Artifacts[0].Artifact.data.mesh?.for_artifact);
        Assert.False(CraftedFiles.IsNewIcon(ItemArtifactsManager.Artifacts[0].icon));
    }

    [Fact]
    public void AnItemWithTooManyFacesIsSavedWithAWarning()
    {
        var editor = Open(nameof(PanelCraftArtifact));
        editor.SwitchHD();
        // Both ends are included in the loop, but max_block lies just past the last voxel, hence
        // the subtraction. Filling every other cell leaves each voxel with all its faces open.
        Map.ExecuteForBlocks(editor.Data.min_block, editor.Data.max_block - Vector3i.one, (x, y, z) =>
        {
            if ((x + y + z) % 2 == 0)
                editor.Data.AddBlock(new(x, y, z), Color.White);
        });

        editor.Quit();
        Assert.True(PanelsManager.GetUIPanel<PanelPopupOk>().active);
        CraftedItems.LoadAll();

        // The warning is about the mesh only. The voxels themselves must still be in the file.
        Assert.False(ItemArtifactsManager.Artifacts[0].Artifact.data.IsBlank(Vector3i.zero));
    }

    private static Vector2 OnScreen(PanelCraft editor, Vector3 inVoxels)
    {
        var camera = editor.Events.Camera;
        var seen = camera.WorldToViewport(editor.Events.Models.ToWorld(inVoxels));
        // The result is measured from the middle of the screen, so half is subtracted. The camera
        // may cover only part of the height, which is why y is moved and scaled by its viewport,
        // while x is taken as covering the full width.
        var share = new Vector2(seen.X, camera.Viewport.Y + seen.Y * camera.Viewport.Height) - new Vector2(0.5f);
        return share * new Vector2(VEConfiguration.ScreenWidthF, VEConfiguration.ScreenHeightF);
    }

    /// <summary>
    /// The ray may miss both model and grid, so a call does not have to change anything.
    /// </summary>
    private static void ClickSomewhere(PanelCraft editor, Random random) =>
        editor.OnClickEvent(editor.Events.RayThrough(new Vector2(random.Next(-150, 150), random.Next(-170, 130))));

    /// <summary>Returns the colour of each cell and the number of drawn vertices.</summary>
    private static string Describe(PanelCraftWithItem editor)
    {
        var data = editor.Data;
        // All 512 cells of each chunk are visited, also where the chunk is null. Their running
        // number is part of the text, so a voxel that moved is noticed as well as one that changed
        // colour.
        var cells = Enumerable.Range(0, data.chunks.Length * 512).Select(at => data.GetColor(data.ToWorldPosition(at / 512, at % 512)));
        var corners = editor.GameObject.GetComponentsBelow<VERenderer>().Sum(renderer => renderer.mesh?.VertexCount);
        return $"{corners} {string.Concat(cells.Index().Where(cell => cell.Item.A > 0))}";
    }

    private void Click(PanelCraft editor, string name)
    {
        // The position of the button relative to the panel serves as the pointer position, both
        // being measured from the middle.
        var place = editor.Transform.ToLocal(editor.Transform.FindBelow(name)!.Position);
        _scene.Click(new Vector2(place.X, place.Y));
    }

    private PanelCraftWithItem Open(string name)
    {
        // Only the cast that fits gives an object, and the right side of the other assignments is
        // then not evaluated, so just one item is created.
        var editor = (PanelCraftWithItem)PanelsManager.GetUIPanel(name)!;
        (editor as PanelCraftWeapon)?.Item = ItemWeaponsManager.CreateWeaponCrafted().Weapon;
        (editor as PanelCraftHelmet)?.Item = ItemCraftedArmorsManager.CreateHelmetCrafted().Helmet;
        (editor as PanelCraftCape)?.Item = ItemCraftedCapesManager.CreateCapeCrafted().Cape;
        (editor as PanelCraftDeformation)?.DeformationCrafted = ItemDeformationsManager.CreateDeformation(is_4_legs: true);
        if (editor is PanelCraftArtifact)
            PanelCraftArtifact.Open(ItemArtifactsManager.CreateArtifact(2, 1, 3));
        // The item has to be set before the panel is shown. The half second afterwards lets the
        // panel settle before a test clicks on it.
        editor.ShowThisPanel();
        _scene.Run(0.5);
        return editor;
    }
}
