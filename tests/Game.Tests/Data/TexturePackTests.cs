/*
 * Buys a texture pack by clicks on fixed points of the virtual screen, and checks that the choice
 * enters the player data at once while the loaded atlas changes only on leaving the panel.
 */
using System.Numerics;

namespace Quorvanel.Game.Tests;

[Collection(GameScene.Name)]
public sealed class TexturePackTests : IDisposable
{
    private static readonly Vector2 _pastelPrice = new(590, -35), _metalPrice = new(590, -170), _back = new(-590, 340);

    private readonly GameScene _scene = new();

    public void Dispose() => _scene.Dispose();

    [Fact]
    public void APackCostsItsPriceOnceAndIsLoadedWhenThePlayerLeaves()
    {
        Startup.Run();
        Startup.LoadLastPlayer();
        VEPlayerData.Coins = 650;
        PanelsManager.ShowUIPanel<PanelTexturePacks>();
        _scene.Run(0.5);

        _scene.Click(_pastelPrice);
        Assert.Equal((350, "sf"), (VEPlayerData.Coins, VEPlayerData.Atlas));
        // The pack is already paid for: 650 coins less 300 leave 350, and a second charge would
        // leave 50.
        _scene.Click(_pastelPrice);
        _scene.Click(_metalPrice);
        _scene.Click(_metalPrice with { X = 0 });
        Assert.Equal((350, "pb", "sf"), (VEPlayerData.Coins, VEPlayerData.Atlas, AtlasesManager.Current!.id));

        _scene.Click(_back);
        Assert.Equal("pb", AtlasesManager.Current.id);
        Assert.False(VEPlayerData.HasUnsavedChanges);
    }
}
