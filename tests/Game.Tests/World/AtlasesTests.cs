namespace Quorvanel.Game.Tests;

public class AtlasesTests
{
    [Fact]
    public void AnotherPackIsOnEverythingAtOnceAndTheOldOneGone()
    {
        AtlasesManager.LoadCurrentAtlas("dc");
        var old = Shown(BlockMaterial.Standard)!;
        AtlasesManager.LoadCurrentAtlas("pi");

        var texture = Shown(BlockMaterial.Standard)!;
        Assert.Equal((32 * 16, true, false), (texture.Width, old.IsDestroyed, texture.IsDestroyed));
        BlockMaterial[] others = [BlockMaterial.Standard_Alpha, BlockMaterial.Standard_Alpha_CullOff, BlockMaterial.Water, BlockMaterial.Fire, BlockMaterial.Breaking, BlockMaterial.Fan];
        Assert.All(others, material => Assert.Same(texture, Shown(material)));
    }

    [Fact]
    public void BlocksThatAreDeclaredAgainAreDrawnWithTheSamePack()
    {
        AtlasesManager.LoadCurrentAtlas("sf");
        var texture = Shown(BlockMaterial.Standard);
        foreach (var material in BlocksManager.materials)
            material.Texture = null;
        AtlasesManager.LoadCurrentAtlas("sf");

        Assert.Same(texture, Shown(BlockMaterial.Standard));
    }

    private static Texture? Shown(BlockMaterial material) => BlocksManager.materials[(int)material].Texture;
}
