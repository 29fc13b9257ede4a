/*
 * Walks through the profile window as a player would and checks previews, texts, purchases,
 * deletions and parameters. Open shows the window afresh, Pages visits its tabs and sub pages
 * lazily, and ItemCells lists the entries of the page now shown. The panels, the profile and the
 * grid are static and shared, so the tests set the figure's type before they open a page and let
 * the scene run before they look.
 */
using System.Numerics;
using Profile = Quorvanel.VEPlayerData.Profile;

namespace Quorvanel.Game.Tests;

[Collection(GameScene.Name)]
public sealed class WardrobeTests : IDisposable
{
    private readonly GameScene _scene = new();

    public WardrobeTests()
    {
        // The narrowest screen leaves the least room for texts and figures.
        Screen.Start(1024, 768);
        Startup.Run();
    }

    public void Dispose()
    {
        // Language and screen size are static, so they are put back for the tests that follow.
        VELocalization.Language = VELocalization.Languages[0];
        _scene.Dispose();
        Screen.Start(1366, 768);
    }

    private static PanelProfile Window => PanelsManager.GetUIPanel<PanelProfile>();

    private static PanelCells Grid => PanelsManager.cells;

    [Theory]
    [InlineData(ModelType.Modern)]
    [InlineData(ModelType.Classic)]
    public void EveryEntryOfEveryTabStandsWholeInThePreviewAndCostsItsPrice(int type)
    {
        var problems = new List<string>();
        VEPlayerData.Coins = 1_000_000;
        foreach (var page in Pages(type))
        {
            // ItemCells returns a finished list, so clicking and buying can change the grid
            // without disturbing this loop.
            foreach (var (place, cell) in ItemCells().Index())
            {
                // The grid's handler is called directly; an entry that is already highlighted
                // needs no click to be in the preview.
                if (!cell.isHighlight)
                    Grid.onCellClicked!(null!, cell);
                if (cell._isLocked)
                    Buy(cell);
                _scene.Run(0.03);
                if (FindPreviewProblem() is { } problem)
                    problems.Add($"{page}, entry {place}: {problem}");
            }
        }
        // Problems are collected and reported together, so one run shows each entry that fails.
        Assert.True(problems.Count == 0, string.Join('\n', problems));
    }

    [Fact]
    public void NoTextIsCutOffInAnyLanguage()
    {
        var problems = new HashSet<string>();
        foreach (var language in VELocalization.Languages)
        {
            VELocalization.Language = language;
            // Pages is lazy: each step opens the next page just before Look examines it.
            // Collecting the pages in a list first would leave only the last one open.
            foreach (var _ in Pages(ModelType.Classic).Concat(Pages(ModelType.Modern)))
                Look();
            ShowEditors(Look);
        }
        // Equal reports collapse into one entry, and a set without any look would fail as well.
        Assert.True(problems.SetEquals([""]), string.Concat(problems));

        void Look()
        {
            _scene.Run(0.03);
            problems.Add(Script.Queries["text-problems"]([]));
        }
    }

    /// <summary>
    /// An unknown tab such as 7 or a word falls back to the first tab, and an unknown sub page, as
    /// in 4 and 9, to the first sub page.
    /// </summary>
    [Theory]
    [InlineData(typeof(PanelProfileTab1), "7")]
    [InlineData(typeof(PanelProfileTab1), "first")]
    [InlineData(typeof(PanelProfileTab2), "1", "5")]
    [InlineData(typeof(PanelProfileTab5Sub3), "4", "2")]
    [InlineData(typeof(PanelProfileTab5Sub1), "4", "9")]
    public void ParametersNameTheTabOnce(Type tab, params string[] parameters)
    {
        Profile.Type = ModelType.Classic;
        Open(parameters);
        Assert.IsType(tab, ShownTab());
        // Opening again without parameters must show the first tab, which proves that the earlier
        // ones were not kept.
        Open();
        Assert.IsType<PanelProfileTab1>(ShownTab());
    }

    /// <summary>
    /// A sound shape has twelve numbers. The first string has eleven and is cleared to null, while
    /// the second has twelve and stays as it is.
    /// </summary>
    [Theory]
    [InlineData("1,1,1,1,1,1,1,1,1,1,1,", null)]
    [InlineData("1.25,1,1,1,1,1,1,1,1,1,1,0.77,", "1.25,1,1,1,1,1,1,1,1,1,1,0.77,")]
    public void OpeningTheShapeKeepsASoundOneAndClearsADamagedOne(string saved, string? expected)
    {
        Profile.Type = ModelType.Classic;
        Profile.Scales = saved;
        Open("4");
        Assert.Equal(expected, Profile.Scales);
    }

    [Fact]
    public void LookingAtPetsThatAreNotOwnedKeepsTheOneThatIs()
    {
        var before = Profile.PetEquiped;
        PanelsManager.ShowUIPanel<PanelPets>().HighlightButton(2);
        // The highlighted cell must be a locked one, or the next check would prove nothing.
        Assert.True(Grid.GetHighlightedCell()!._isLocked);
        Assert.Equal(before, Profile.PetEquiped);
    }

    [Fact]
    public void DeletingWhatIsWornLeavesThePlayerWithSomethingThatExists()
    {
        var body = ItemDeformationsManager.CreateDeformation(is_4_legs: false);
        var weapon = ItemWeaponsManager.CreateWeaponCrafted();
        var helmet = ItemCraftedArmorsManager.CreateHelmetCrafted();
        var cape = ItemCraftedCapesManager.CreateCapeCrafted();
        Profile.Type = ModelType.CustomBody;
        Profile.Deformation = body.RecordId;
        Profile.Helmet = helmet.id;
        VEPlayerData.Weapon = weapon.id;
        VEPlayerData.SetMobSkin(ItemSkin.CapeKind, cape.SkinName);

        // The pages hold the body, the weapon, the helmet and the cape. Each must open with the
        // worn thing highlighted, because Press hands the highlighted cell to the delete button.
        foreach (var page in (string[][])[["0"], ["1"], ["2"], ["4", "2"]])
        {
            Open(page);
            Press("BtnDelete");
            PanelsManager.GetUIPanel<PanelPopupYesNo>().OnButtonYes!();
            Assert.DoesNotContain(ItemCells(), cell => cell.item is IOwnCraftedItem);
        }
        // After the deletions the profile falls back to the classic figure, weapon 256 and helmet
        // 0, and the cape to its default skin.
        Assert.Equal((ModelType.Classic, 256, 0), (Profile.Type, VEPlayerData.Weapon, Profile.Helmet));
        Assert.Equal(ItemSkinsManager.GetDefaultSkinName(ItemSkin.CapeKind), VEPlayerData.GetMobSkin(ItemSkin.CapeKind));
    }

    [Fact]
    public void ACustomBodyStrikesWhenItIsClicked()
    {
        Profile.Type = ModelType.CustomBody;
        Profile.Deformation = ItemDeformationsManager.CreateDeformation(is_4_legs: false).RecordId;
        Open("0");
        var body = PanelsManager.preview.model.modelsContainer.GameObject.GetComponentsBelow<MobDeformation>().Single();
        // Checked before the click, so that the swing below can only come from it.
        Assert.False(body.motor.isSwinging);

        // Click positions count from the middle of the screen, so this lands 30 percent of the
        // width to the left, on the previewed figure.
        _scene.Click(new Vector2(-0.3f * VEConfiguration.ScreenWidthF, 0));
        Assert.True(body.motor.isSwinging);
    }

    /// <summary>
    /// Single makes the press fail if no active button has the name, or more than one. The handler
    /// is called directly, without a click on the screen.
    /// </summary>
    private static void Press(string name) => Window.GameObject.GetComponentsBelow<PanelPreviewButton>()
        .Single(button => button.active && button.GameObject.Name == name).onClicked!(Grid.GetHighlightedCell());

    /// <summary>
    /// Several nested tabs can be active at once, and the last one listed counts as shown. For the
    /// parameters 4 and 2 that has to be the sub tab.
    /// </summary>
    private static PanelProfileTab ShownTab() =>
        Window.GameObject.GetComponentsBelow<PanelProfileTab>().Last(tab => tab.activeInHierarchy);

    private static List<PanelCell> ItemCells() =>
        [.. Window.GameObject.GetComponentsBelow<PanelCell>().Where(cell => cell.activeInHierarchy && cell.item != null)];

    private void Buy(PanelCell cell)
    {
        // An entry without a persistent item of its own is a mob's skin, and its price comes from
        // the mob.
        var item = cell.item as VEItemPersistent ?? ItemMobsManager.GetMeta(cell.itemSkin!.mob)!;
        var left = VEPlayerData.Coins - item.price;
        if (item is ItemWeapon { IsPackage: true })
        {
            // The price is still shown for a moment, and a double click must not pay it twice.
            _scene.Run(0.4);
            Press("BtnPrice");
        }
        Press("BtnPrice");
        // The balance was worked out before the first press, so a package that is pressed twice
        // must still cost one price.
        Assert.Equal((left, false), (VEPlayerData.Coins, cell._isLocked));
    }

    private static string? FindPreviewProblem()
    {
        var turntable = PanelsManager.preview.model;
        var bounds = Bounds.Of(turntable.modelsContainer.GameObject);
        if (bounds.IsEmpty)
            return "nothing is shown";
        var camera = turntable.cameraTransform.GameObject.GetComponent<Camera>()!;
        var middle = bounds.Center - camera.Transform.Position;
        // Half the height visible at the figure's depth. With a field of view of 60 degrees and a
        // depth of 10 it is about 5.77, and an aspect of 1.5 makes half the width 8.66.
        var halfHeight = middle.Z * MathF.Tan(float.DegreesToRadians(camera.FieldOfView / 2));
        var halfView = new Vector3(halfHeight * camera.Aspect, halfHeight, 1);
        var offset = Vector3.Abs(middle) / halfView;
        // A reach of 1 is the edge of the view. With a half height of 5.77, a figure 8 high whose
        // centre is 1 above the middle has an offset of 0.17 and a reach of 0.87, so it fits.
        var reach = offset + bounds.Size / 2 / halfView;
        return Math.Max(reach.X, reach.Y) > 1 ? $"reaches {reach.X:F2}, {reach.Y:F2} of the view"
            : Math.Max(offset.X, offset.Y) > 0.3f ? $"stands {offset.X:F2}, {offset.Y:F2} beside the middle"
            : null;
    }

    private void Open(params string[] parameters)
    {
        // Hiding the window first makes the next call open it anew with the given parameters.
        Window.active = false;
        PanelsManager.ShowUIPanel<PanelProfile>(parameters);
        _scene.Run(0.3);
    }

    /// <summary>Opens the editors of tails, skins and bodies, and the lists from which they are opened.</summary>
    private void ShowEditors(Action look)
    {
        Profile.Type = ModelType.Classic;
        foreach (var page in (string[][])[["4", "1"], ["0", "1"], ["0", "3"]])
        {
            Open(page);
            // Only the entry that opens an editor carries an action, so the first such cell is
            // taken.
            Grid.GetCell(cell => cell.action != null)!.action!();
            // Some entries ask a question before they open an editor; the option with index 1
            // answers it.
            if (PanelsManager.GetShownPanel<PanelPopupOptions>() is { } question)
            {
                question.active = false;
                question.OnButtonOption!(1);
            }
            look();
            // Whichever editor has become active is examined. If none has, the look above already
            // covered the page.
            var editors = PanelsManager.instance.GameObject.GetComponentsBelow<PanelCraft>();
            if (editors.FirstOrDefault(each => each.active) is { } editor)
                ShowPartsAndLeave(editor, look);
        }
    }

    private static void ShowPartsAndLeave(PanelCraft editor, Action look)
    {
        var selector = editor.GameObject.GetComponentsBelow<BodyPartSelector>().Single();
        foreach (var box in selector.GameObject.GetComponentsBelow<TouchBox>())
        {
            box.Click();
            look();
        }
        // Leaves through the button bound to Escape, then looks once more at what the editor
        // leaves behind.
        editor.GameObject.GetComponentsBelow<Button>().First(button => button.Shortcuts.Contains(Key.Escape)).Box.Click();
        look();
    }

    /// <summary>Opens each page in turn for a player with a type of figure, and returns the page's numbers.</summary>
    private IEnumerable<string> Pages(int type)
    {
        for (var tab = 0; tab < 5; tab++)
        {
            // Set again for each tab, because the caller clicks entries between two steps and may
            // have changed the type.
            Profile.Type = type;
            Open($"{tab}");
            // Buttons inside the window's unavailable notice are left out, since they are not
            // pages of the tab.
            var pages = Window.GameObject.GetComponentsBelow<PanelTabBtn>()
                .Where(button => button.IsRunning && button.Transform.Parent != Window.unAvailable.parent!.Parent).ToList();
            // A tab without sub pages is returned by its own number, such as 1; otherwise each sub
            // page is returned, such as 4/2.
            if (pages.Count == 0)
                yield return $"{tab}";
            foreach (var (page, button) in pages.Index())
            {
                var at = button.GameObject.GetComponentInParents<WidgetRoot>()!.Transform.ToLocal(button.Transform.Position);
                _scene.Click(new Vector2(at.X, at.Y));
                // Shows that the click reached the button before the page is handed out.
                Assert.True(button.IsHighlighted);
                yield return $"{tab}/{page}";
            }
        }
    }
}
