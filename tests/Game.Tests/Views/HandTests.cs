/*
 * Checks what the player holds and how a bow shoots. Each stage of drawing is a weapon id of its
 * own, so Held shows how far the bow is drawn, and the arrow count shows whether a shot was made.
 * Attack sets the button and lets time pass; the button keeps its state until the next call.
 */
namespace Quorvanel.Game.Tests;

[Collection(GameScene.Name)]
public sealed class HandTests : IDisposable
{
    private readonly ViewWorld _view = new();

    private int? Held => (_view.Player.equipedItem as ItemWeapon)?.id;

    private static int Arrows => VEPlayerData.Items.GetWeaponCount(WeaponId.Arrow);

    public void Dispose() => _view.Dispose();

    /// <summary>
    /// With arrows, holding for 0.1, 0.3 and 0.5 s reaches the three stages, and letting go at the
    /// last one alone takes an arrow (3 to 2). Without arrows the bow stays undrawn even after 0.6
    /// s.
    /// </summary>
    [Theory]
    [InlineData(0, 0.6, WeaponId.Bow, 0)]
    [InlineData(3, 0.1, WeaponId.BowPulling0, 3)]
    [InlineData(3, 0.3, WeaponId.BowPulling1, 3)]
    [InlineData(3, 0.5, WeaponId.BowPulling2, 2)]
    public void OnlyAFullDrawShoots(int arrows, double seconds, int stage, int arrowsLeft)
    {
        HoldBow(arrows);
        Attack(isHeld: true, seconds);
        Assert.Equal(stage, Held);

        Attack(isHeld: false, 0.1);
        Assert.Equal(WeaponId.Bow, Held);
        Assert.Equal(arrowsLeft, Arrows);
    }

    [Fact]
    public void TheBowIsDrawnAgainRightAfterAShot()
    {
        HoldBow(arrows: 3);
        Attack(isHeld: true, 0.47);
        Attack(isHeld: false, 0.03);
        // The short release must be enough to start a new draw, which reaches the last stage
        // within 0.7 s.
        Attack(isHeld: true, 0.7);

        Assert.Equal(WeaponId.BowPulling2, Held);
    }

    [Fact]
    public void AHumanShootsWhenTheAnimationDoesWhateverTheButton()
    {
        _view.Become(new NetworkMsgPlayerAppearanceModern { modelName = "Biker" });
        HoldBow(arrows: 3);
        Attack(isHeld: true, 0.05);
        Attack(isHeld: false, 0.6);
        // The button was released after 0.05 s, yet at 0.65 s the bow is still being drawn. The
        // shot comes by 0.9 s.
        Assert.Equal((WeaponId.BowPulling1, 3), (Held, Arrows));

        _view.Run(0.25);
        Assert.Equal((WeaponId.Bow, 2), (Held, Arrows));
    }

    [Fact]
    public void ABlockInTheHandDoesNotDarkenTheWorld()
    {
        Rendering.Ambient = SkysManager.NIGHT_LIGHT;
        _view.Player.RefreshPlayerModelItem(new ItemBlock(BlockId.Grass, 0));
        _view.Step();

        var block = _view.Player.Transform.FindBelow("Armed_Fps")!.GameObject.GetComponentsBelow<Renderer>().Single();
        Assert.Equal(0.2f, block.Material!.Color.R, 0.01f);
        // The block in the hand is darkened to 0.2, but the materials shared by the world's blocks
        // must keep full brightness. Empty places in the list count as 1.
        Assert.All(BlocksManager.materials, material => Assert.Equal(1, material?.Color.R ?? 1));
    }

    private void HoldBow(int arrows)
    {
        VEPlayerData.Items.SetWeaponCount(WeaponId.Arrow, arrows);
        _view.Player.RefreshPlayerModelItem(ItemWeaponsManager.GetWeapon(WeaponId.Bow));
    }

    private void Attack(bool isHeld, double seconds)
    {
        InputsManager.SetButtonValue(nameof(ButtonAttack), isHeld);
        _view.Run(seconds);
    }
}
