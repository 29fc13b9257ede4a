/*
 * Checks how AtlasesManager picks a texture pack and hands its texture to the block materials. The
 * tests load a pack by id and read the result from the static BlocksManager.materials and
 * AtlasMetas. That state is shared, so the class sits in the GameScene collection, whose tests
 * xUnit runs one at a time.
 */
namespace Quorvanel.Game.Tests;

[Collection(GameScene.Name)]
public sealed class AtlasesTests : IDisposable
{
    /// <summary>The scene has its own data folder, so that the settings of whoever runs the tests have no effect.</summary>
    private readonly GameScene _scene = new();

    public void Dispose() => _scene.Dispose();

    [Fact]
    public void AnotherPackIsOnEverythingAtOnceAndTheOldOneGone()
    {
        AtlasesManager.LoadCurrentAtlas("dc");
        var old = Shown(BlockMaterial.Standard)!;
        AtlasesManager.LoadCurrentAtlas("pi");

        var texture = Shown(BlockMaterial.Standard)!;
        Assert.Equal((32 * 16, true, false), (texture.Width, old.IsDestroyed, texture.IsDestroyed));
        BlockMaterial[] others =
        [
            BlockMaterial.Standard_Alpha, BlockMaterial.Standard_Alpha_CullOff, BlockMaterial.Water, BlockMaterial.Fire,
            BlockMaterial.Breaking, BlockMaterial.Fan,
        ];
        Assert.All(others, material => Assert.Same(texture, Shown(material)));
    }

    [Fact]
    public void BlocksThatAreDeclaredAgainAreDrawnWithTheSamePack()
    {
        AtlasesManager.LoadCurrentAtlas("sf");
        var texture = Shown(BlockMaterial.Standard);
        foreach (var material in BlocksManager.materials)
            material.Texture = null;
        // The pack is already loaded, yet the cleared materials must get its texture back, the
        // same object and not a second copy.
        AtlasesManager.LoadCurrentAtlas("sf");

        Assert.Same(texture, Shown(BlockMaterial.Standard));
    }

    [Theory]
    [InlineData("cc", null, "cc")]
    [InlineData("cc", "", "cc")]
    [InlineData("cc", "ai", "ai")]
    [InlineData("cc", "unknown", "sf")]
    [InlineData("unknown", null, "sf")]
    public void ThePlayersPackIsLoadedUnlessAnotherIsNamed(string chosen, string? named, string loaded)
    {
        VEPlayerData.Atlas = chosen;
        AtlasesManager.LoadCurrentAtlas(named);
        // Reset before the assertion, so a failed comparison cannot leave the static choice to
        // later tests.
        VEPlayerData.Atlas = "";

        // Single also fails if a second pack still holds its texture.
        Assert.Equal(loaded, Assert.Single(AtlasesManager.AtlasMetas, atlas => atlas.texture != null).id);
    }

    [Fact]
    public void APackIsAvailableWhenItIsFreeOrBought()
    {
        // Bought in capitals while the id is mc, so case must not matter.
        VEPlayerData.Items.PurchaseAtlas("MC");

        var available = AtlasesManager.AtlasMetas.Where(atlas => atlas.IsAvailable);
        Assert.Equal(["sf", "dc", "pi", "mc"], available.Select(atlas => atlas.id));
    }

    private static Texture? Shown(BlockMaterial material) => BlocksManager.materials[(int)material].Texture;
}
