/*
 * Opens the registered panels one after another in each language, on a narrow screen, and collects
 * what is wrong with their texts. Panels that need an item or a document are opened through
 * _openers, the rest by name with dummy parameters, and those in _testedElsewhere are skipped.
 * Problems are gathered and reported together at the end, so one run shows them all.
 */
namespace Quorvanel.Game.Tests;

[Collection(GameScene.Name)]
public sealed class ScreensTests : IDisposable
{
    /// <summary>The screens that need something to show.</summary>
    private static readonly Dictionary<string, Action> _openers = new()
    {
        [nameof(PanelInventoryDrop)] = () => PanelInventoryDrop.Open(Wool, _ => { }),
        [nameof(PanelInventoryItemInformation)] = () => PanelInventoryItemInformation.Open(Wool),
        [nameof(PanelWorkshopDocument)] = () => PanelWorkshopDocument.Open(SharedMap),
        [nameof(PanelWorkshopShare)] = () => PanelWorkshopShare.Open(SharedMap, "Castle"),
    };

    /// <summary>The screens that the tests of the wardrobe, the editors and the friends look through.</summary>
    private static readonly string[] _testedElsewhere =
    [
        nameof(PanelCraftArtifact), nameof(PanelCraftWeapon), nameof(PanelCraftHelmet), nameof(PanelCraftCape),
        nameof(PanelCraftSkin), nameof(PanelCraftDeformation), nameof(PanelSocialFriendChat), nameof(PanelSocialFriendOptions),
    ];

    private readonly GameScene _scene = new();

    private static VEItemInventory Wool => new(ItemBlocksManager.GetBlock(BlockId.Wool, 14)!, 48, stackable: true);

    /// <summary>
    /// Each read asks for a document again, so the two openers that use it do not share the result
    /// of one call.
    /// </summary>
    private static WorkshopLocalDocument SharedMap =>
        WorkshopManager.CreateDocumentForSharing(WorkshopShareType.Map, "castle", DateTime.UtcNow);

    /// <summary>
    /// The language and the screen size are static and would leak into later tests. xUnit calls
    /// Dispose after a failed test too.
    /// </summary>
    public void Dispose()
    {
        VELocalization.Language = VELocalization.Languages[0];
        Screen.Start(1366, 768);
        _scene.Dispose();
    }

    /// <summary>On the narrowest screen, every text of every registered panel has room and exists in all languages.</summary>
    [Fact]
    public void EveryScreenHasItsTextsInEveryLanguage()
    {
        // Set before Startup.Run, so that whatever it lays out already has the narrow width.
        Screen.Start(1024, 768);
        Startup.Run();
        var problems = new List<string>();
        foreach (var language in VELocalization.Languages)
        {
            VELocalization.Language = language;
            foreach (var name in PanelsManager.instance.Names.Except(_testedElsewhere))
            {
                // The panel before must be gone, or its texts would be reported under the next
                // name.
                PanelsManager.HideAllUIPanels();
                if (_openers.TryGetValue(name, out var open))
                    open();
                else
                    PanelsManager.ShowUIPanel(name, ["1", "2", "3"]);
                _scene.Run(0.05);
                // In one of the spaceship's tasks, stones fly over the score.
                var lines = Script.Queries["text-problems"]([]).Split('\n');
                var found = string.Join('\n', lines.Where(line => !line.Contains("overlaps Stone")));
                // A missing text is displayed as N/A, which the screen reader lists in quotes.
                if (ScreenReader.List().Contains("\"N/A\""))
                    found += "\na text is missing";
                if (found != "")
                    problems.Add($"{name} in {language.name}:{found}");
            }
        }
        Assert.True(problems.Count == 0, string.Join('\n', problems));
    }
}
