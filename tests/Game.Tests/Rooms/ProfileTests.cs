/*
 * Checks how NetworkMsgPlayerData limits what a player sends about itself. TakeChanges compares a
 * new profile with the one held and returns only the differences, or null if there are none.
 * RemoveTooLarge drops what Check would reject, and the largest profile that passes Check must fit
 * into the calls that carry it.
 */
namespace Quorvanel.Game.Tests;

public sealed class ProfileTests
{
    [Fact]
    public void OnlyWhatHasChangedIsSentAgain()
    {
        var held = new NetworkMsgPlayerData();
        // Fills the empty profile, so the result, which would contain everything, is not needed.
        held.TakeChanges(Describe(capeSkin: 1, weapon: 1));

        Assert.Null(held.TakeChanges(Describe(capeSkin: 1, weapon: 1)));
        // A missing weapon does not count as a change.
        Assert.Null(held.TakeChanges(Describe(capeSkin: 1, weapon: null)));
        var delta = held.TakeChanges(Describe(capeSkin: 2, weapon: 2))!;

        Assert.Equal((null, null), (delta.nickName, delta.avatar));
        // Skins are compared one by one: the cape's bytes went from 1 to 2, while the player's
        // skin stayed the same and is left out.
        Assert.Equal("Cape", Assert.Single(delta.skinsCustomized!).mob);
        Assert.Equal([2], delta.weaponCustomized!.bytes);
    }

    [Fact]
    public void ThingsThatTheOthersWouldRefuseAreNotSent()
    {
        var profile = Describe(capeSkin: 1, weapon: 1);
        // One byte over the limit of 512 KiB for a skin; the helmet below is one byte over 1 MiB.
        profile.skinsCustomized!.Add(new() { mob = "Horse", name = "huge", bytes = new byte[(512 << 10) + 1] });
        profile.helmetCustomized = new NetworkMsgWeapon { id = 1, bytes = new byte[(1 << 20) + 1] };
        Assert.Throws<InvalidDataException>(profile.Check);

        profile.RemoveTooLarge();
        profile.Check();
        Assert.Equal(["Player", "Cape"], profile.skinsCustomized.Select(skin => skin.mob));
        Assert.Equal((true, true), (profile.helmetCustomized == null, profile.weaponCustomized != null));
    }

    [Fact]
    public void AProfileOfTheLargestAllowedThingsFitsIntoItsCalls()
    {
        // Sizes exactly at the limits. Together they make 7 MiB and 64 KiB, or 7,405,568 bytes,
        // before any overhead.
        NetworkMsgWeapon Crafted() => new() { bytes = new byte[1 << 20] };
        NetworkMsgSkin Skin(int size) => new() { mob = "Player", name = "own", bytes = new byte[size] };
        var profile = new NetworkMsgPlayerData
        {
            avatar = new byte[64 << 10], deformationCustomized = Skin(1 << 20),
            weaponCustomized = Crafted(), helmetCustomized = Crafted(), capeCustomized = Crafted(),
            skinsCustomized = [.. Enumerable.Range(0, 6).Select(_ => Skin(512 << 10))],
        };
        profile.Check();

        Assert.All(
            ["OnMsgPlayerReady", "OnMsgPlayerReadyResponse", "OnMsgPlayerReadyToo", "OnMsgPlayerRefresh"],
            name => Assert.InRange(Records.Encode(profile).Length, 0, RoomCalls.Find(name)!.MaxBytes));
    }

    /// <summary>
    /// Builds new arrays on every call, so two equal profiles match only if contents, not
    /// references, are compared.
    /// </summary>
    private static NetworkMsgPlayerData Describe(byte capeSkin, byte? weapon) => new()
    {
        nickName = "Anna",
        avatar = [1, 2],
        weaponCustomized = weapon is { } shape ? new NetworkMsgWeapon { id = 1000, bytes = [shape] } : null,
        skinsCustomized =
        [
            new() { mob = "Player", name = "a", bytes = [0] },
            new() { mob = "Cape", name = "b", bytes = [capeSkin] },
        ],
    };
}
