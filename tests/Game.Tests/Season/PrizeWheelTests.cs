/*
 * Checks what a won prize adds to the player's belongings, what can still be drawn by a player who
 * owns everything, and that a spin of the wheel pays once. The constructor runs the startup and
 * loads the player data before the test begins. CountOf then measures belongings, while the spin
 * test works the window with key presses and compares the bytes of the saved record.
 */
namespace Quorvanel.Game.Tests;

[Collection(GameScene.Name)]
public sealed class PrizeWheelTests : IDisposable
{
    private readonly GameScene _scene = new();

    public PrizeWheelTests()
    {
        Startup.Run();
        _scene.Finish(VEPlayerData.LoadPlayerData());
    }

    private static PanelPopupXmas2020Award Award => PanelsManager.GetUIPanel<PanelPopupXmas2020Award>();

    public void Dispose() => _scene.Dispose();

    [Fact]
    public void EachSortOfPrizeBelongsToThePlayerOnceItIsWon()
    {
        // A generator that is added or removed fails here first. A new type of item also needs a
        // case in CountOf, which throws for types it doesn't know.
        Assert.Equal(14, PrizeDraw.Generators.Count);
        Assert.All(PrizeDraw.Generators, draw =>
        {
            var prize = draw()!;
            // The count has to be taken before Grant. For things that are owned or not, it goes
            // from 0 to 1, so their Amount must be 1.
            var before = CountOf(prize);
            prize.Grant();
            Assert.Equal(before + prize.Amount, CountOf(prize));
        });
    }

    [Fact]
    public void APlayerWhoOwnsEverythingWinsOnlyConsumables()
    {
        foreach (var draw in PrizeDraw.Generators)
        {
            // So many draws make it practically certain that whatever can be owned once gets
            // granted. A generator may return null, and then nothing is granted.
            for (var i = 0; i < 2000; i++)
                draw()?.Grant();
        }
        Assert.All(ItemMobsManager.Metas, mob => Assert.True(mob.IsAvailable));

        var prizes = Enumerable.Range(0, 500).Select(_ => PrizeDraw.GetRandomPrize()).ToList();
        // Prizes without an item, blocks and weapon packages can be won again, so they are no
        // duplicates.
        Assert.All(prizes, prize =>
            Assert.True(prize.Item is null or ItemBlock or ItemWeapon { IsPackage: true }, $"{prize} was owned already"));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ASpinGivesThePrizeUnderTheLightOnceEvenIfTheWindowIsClosedMeanwhile(bool isClosed)
    {
        var window = PanelsManager.ShowUIPanel<PanelPopupXmas2020>();
        _scene.Run(1);
        // Without a wheel to spend, the key must leave the player data untouched.
        Press(Key.Return);
        Assert.False(VEPlayerData.HasUnsavedChanges);

        VEPlayerData.Items.PurchasePrizeWheels(1);
        window.active = false;
        window.ShowThisPanel();
        _scene.Run(1);
        Press(Key.Return);
        // The record is read right after the key press. It equals the forced save five seconds
        // later, so the prize and the spent wheel were stored when the spin began, not when it
        // ended.
        var saved = File.ReadAllBytes(RecordPath);
        if (isClosed)
        {
            // Closing the window during the spin brings up the award at once.
            Press(Key.Escape);
            Assert.True(Award.active && !window.active);
        }
        _scene.Run(5);

        Assert.True(Award.active);
        Assert.Equal(0, VEPlayerData.Items.GetPrizeWheelsCount());
        VEPlayerData.SavePlayerData(force_update: true);
        Assert.Equal(saved, File.ReadAllBytes(RecordPath));
        if (!isClosed)
        {
            // The player owned none of this prize before, so the count must equal the amount under
            // the light.
            var lit = window.GameObject.GetComponentsBelow<PanelPopupXmas2020Panel1>().Single().LitPrize!;
            Assert.Equal(lit.Amount, CountOf(lit));
        }
    }

    private static string RecordPath => Path.Combine(VEPlayerData.SessionPath, VEPlayerData.RecordFileName);

    /// <summary>Returns how much of a prize the player owns, beyond what a new player has.</summary>
    private static int CountOf(Prize prize) => prize.Kind switch
    {
        PrizeKind.Coins => VEPlayerData.Coins,
        PrizeKind.BlankPaintings => VEPlayerData.Paintings - VEPlayerDataGenerator.Blank().paintings,
        PrizeKind.Fireworks => VEPlayerData.Items.GetFireworksCount(),
        _ => prize.Item switch
        {
            ItemBlock block => block.Count,
            ItemWeapon weapon => weapon.Count,
            ItemMob mob => mob.IsAvailable ? 1 : 0,
            ItemCart cart => cart.IsAvailable ? 1 : 0,
            ItemGun gun => gun.IsAvailable ? 1 : 0,
            ItemPetAnimator pet => pet.IsAvailable ? 1 : 0,
            ItemHuman human => human.IsAvailable ? 1 : 0,
            ItemArmor armor => armor.IsAvailable ? 1 : 0,
            _ => throw new InvalidOperationException($"{prize.Item}"),
        },
    };

    private void Press(Key key)
    {
        _scene.RunFrame(() => Input.KeyDown(key));
        _scene.RunFrame(() => Input.KeyUp(key));
    }
}
