/*
 * Checks the rules that the player data keeps in memory: what counts as a change, how ids are
 * compared, how counts and shortcut bars behave and which account texts are valid. The members
 * used without a prefix, such as Coins and Items, are static ones of VEPlayerData, so the tests
 * share state and rely on a new GameScene for each of them. The common collection keeps them from
 * running in parallel with other tests of that scene.
 */
using System.Numerics;
using Quorvanel.Services;
using static Quorvanel.VEPlayerData;

namespace Quorvanel.Game.Tests;

[Collection(GameScene.Name)]
public sealed class PlayerDataTests : IDisposable
{
    private readonly GameScene _scene = new();

    public void Dispose() => _scene.Dispose();

    [Fact]
    public void ReadingAndSettingWhatIsThereChangeNothing()
    {
        Coins = 0;
        // Within the tolerance around the present 72, so it is no change, whereas 72.00002 below
        // is one.
        Settings.Distance = 72.000005f;
        Profile.Mount = "Horse";
        Profile.RemoveTail3rd(101);
        RemoveMap("none");
        Assert.Equal((-1, null), (GetRegionPing("eu"), Settings.GetRoomField("bw", "name")));
        // A skin without a stored time counts as recently updated rather than as one from
        // DateTime.MinValue, and asking for it stores nothing.
        Assert.InRange(Items.GetSkinUpdatedTime("Player"), DateTime.Today.AddDays(-1), DateTime.MaxValue);
        Assert.False(HasUnsavedChanges);

        Settings.Distance = 72.00002f;
        Assert.True(HasUnsavedChanges);
    }

    [Fact]
    public void OnlyGunsAndCartsMindTheCaseOfTheirIds()
    {
        // Bought as "Ab" and asked for as "aB": the first four find it, guns and carts need the
        // exact spelling.
        Action<string>[] purchases = [Items.PurchaseAtlas, Items.PurchaseHuman, Items.PurchasePet, PurchaseMob];
        foreach (var purchase in purchases.Concat([Items.PurchaseGun, Items.PurchaseCart]))
            purchase("Ab");

        Assert.True(Items.IsAtlasPurchased("aB") && Items.IsHumanPurchased("aB"));
        Assert.True(Items.IsPetPurchased("aB") && IsMobPurchased("aB"));
        Assert.True(Items.IsGunPurchased("Ab") && Items.IsCartPurchased("Ab"));
        Assert.False(Items.IsGunPurchased("ab") || Items.IsCartPurchased("ab"));
    }

    [Fact]
    public void CountsNeverFallBelowZero()
    {
        Items.ChangeBlocksCount(1, 0, 2);
        // Taking 3 from 2 leaves 0 and not -1, so adding 1 gives 1. Likewise the firework used at
        // 0 costs nothing, and 5 less 1 is 4.
        Items.ChangeBlocksCount(1, 0, -3);
        Items.ChangeBlocksCount(1, 0, 1);
        Items.ConsumeFireworks();
        Items.AddFireworks(5);
        Items.ConsumeFireworks();

        Assert.Equal((1, 0, 4), (Items.GetBlocksCount(1, 0), Items.GetBlocksCount(1, 1), Items.GetFireworksCount()));
    }

    [Fact]
    public void AnAuthorWhoIsFollowedAgainMovesToTheEnd()
    {
        // The second "a" replaces the first instead of standing beside it, which leaves b, a.
        foreach (var id in new[] { "a", "b", "a" })
            AddFollowing(new VEDataFollowed { id = id });

        Assert.Equal(["b", "a"], Followings.Select(author => author.id));
    }

    [Fact]
    public void ATeamsBannerCannotBeWorn()
    {
        // Read beforehand so that the test does not depend on which skin is the usual one.
        var usual = GetMobSkin("Banner");
        SetMobSkin("BANNER", "bannerRed");
        Assert.Equal(usual, GetMobSkin("Banner"));
    }

    [Fact]
    public void OwnTailsAreNumberedFrom101()
    {
        // 5 lies below the range of own tails and does not affect the numbering. Later the highest
        // number counts, so 107 is followed by 108 and the gap from 102 to 106 stays open.
        Profile.UpdateTail3rd(5, "stray");
        Assert.Equal(101, Profile.CreateTail3rd());
        Profile.UpdateTail3rd(107, "");
        Assert.Equal(108, Profile.CreateTail3rd());
    }

    /// <summary>
    /// Twelve numbers make four vectors of three, and a comma at the end is allowed. Eleven
    /// numbers, a word, NaN or null give null instead of a partial result.
    /// </summary>
    [Theory]
    [InlineData("1,1,1,1.2,1.2,1.2,1,1,1,0.8,0.7,0.6,", true)]
    [InlineData("1,1,1,1.2,1.2,1.2,1,1,1,0.8,0.7,", false)]
    [InlineData("1,1,1,1.2,x,1.2,1,1,1,0.8,0.7,0.6", false)]
    [InlineData("1,1,1,1.2,NaN,1.2,1,1,1,0.8,0.7,0.6", false)]
    [InlineData(null, false)]
    public void ScalesAreTwelveNumbers(string? text, bool isValid) => Assert.Equal(
        isValid ? [Vector3.One, new(1.2f), Vector3.One, new(0.8f, 0.7f, 0.6f)] : null, Profile.GetScalesAsArray(text));

    /// <summary>
    /// The bar starts as P1 R2 R6 O1 and an empty slot. A new gun goes in front and pushes the
    /// others back up to the first gap; if there is none, the last falls out, as O1 does in the
    /// second row. A gun already in the bar stays where it is. In the last row O1 is the only gun
    /// left and cannot be removed.
    /// </summary>
    [Theory]
    [InlineData("", "P2", "P2 P1 R2 R6 O1")]
    [InlineData("", "P2 P3 P2", "P3 P2 P1 R2 R6")]
    [InlineData("R2 R6", "P2", "P2 P1 - O1 -")]
    [InlineData("R2 R6", "P2 P3", "P3 P2 P1 O1 -")]
    [InlineData("P1 R2 R6 O1", "", "- - - O1 -")]
    public void AGunIsAddedInFrontAndTheLastOneStays(string removed, string added, string bar)
    {
        Startup.Run();
        Items.PurchaseGun("P2");
        Items.PurchaseGun("P3");
        Array.ForEach(Guns(removed), Settings.RemoveShortcutGun);
        Array.ForEach(Guns(added), Settings.AddShortcutGun);
        // A gun that is not available must leave the bar as it is, without a message.
        Settings.AddShortcutGun(ItemGunsManager.GunsById.Values.First(gun => !gun.IsAvailable));

        Assert.Equal(bar, string.Join(' ', Enumerable.Range(0, 5).Select(slot => Settings.GetShortcutGun(slot)?.id ?? "-")));
        // The message appears only where the removal of the last gun was refused.
        Assert.Equal(added == "", PanelsManager.GetUIPanel<PanelPopupOk>().active);

        static ItemGun[] Guns(string ids) =>
            [.. ids.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(id => ItemGunsManager.GunsById[id])];
    }

    [Fact]
    public void ANewMaterialFillsTheGapOfARemovedOne()
    {
        Startup.LoadTables();
        foreach (var id in new[] { 1, 2, 3 })
            Settings.AddShortcutMaterial(ItemBlocksManager.GetBlock(id, 0)!);
        // The bar goes from 3 2 1 to 3 - 1. Then 7 enters in front and moves 3 into the gap, so 1
        // keeps its slot.
        Settings.RemoveShortcutMaterial(ItemBlocksManager.GetBlock(2, 0)!);
        Settings.AddShortcutMaterial(ItemBlocksManager.GetBlock(7, 0)!);

        Assert.Equal([7, 3, 1, null, null],
            Enumerable.Range(0, 5).Select(slot => (int?)(Settings.GetShortcutMaterial(slot) as ItemBlock)?.id));
    }

    /// <summary>
    /// Seventeen letters still make a name but are too long for a password, and 33 characters are
    /// too long for both. The case with a line break at the end matters because "$" in a .NET
    /// pattern also matches before a final line break.
    /// </summary>
    [Theory]
    [InlineData("abc", false, false, false)]
    [InlineData("ab_cd", true, false, false)]
    [InlineData("abcdef", true, true, false)]
    [InlineData("abcdef\n", false, false, false)]
    [InlineData("abc-def", false, false, false)]
    [InlineData("abcdefghijklmnopq", true, false, false)]
    [InlineData("a_b_c_d_e_f_g_h_i_j_k_l_m_n_o_p_q", false, false, false)]
    [InlineData("ann.lee@mail.home.example", false, false, true)]
    [InlineData("ann@example", false, false, false)]
    [InlineData("ann lee@home.example", false, false, false)]
    public void NamesPasswordsAndAddressesKeepToTheirRules(string text, bool isName, bool isPassword, bool isAddress) =>
        Assert.Equal(
            (isName, isPassword, isAddress),
            (AccountRules.IsUserName(text), AccountRules.IsPassword(text), AccountRules.IsEmail(text)));
}
