/*
 * Checks the state that players carry and exchange: what is sent to others, who is in the room,
 * the size of a body, the place of a disguise and the flags of a role. Most tests change the local
 * player of a fresh Playground and read the result directly. The sending test goes through
 * Receive, which encodes and decodes the update as the network would, and each call uses up the
 * pending changes.
 */
using System.Numerics;

namespace Quorvanel.Game.Tests;

[Collection(GameScene.Name)]
public sealed class PlayerStateTests : IDisposable
{
    private readonly Playground _ground = new();

    private LocalPlayer Player => _ground.Player;

    public void Dispose() => _ground.Dispose();

    [Fact]
    public void ChangesAreSentOnce()
    {
        var first = Receive();
        Assert.Equal(Player.appearance, first.appearance);
        Assert.Equal((true, true, StandOnMapCategory.Game), (first.IsInstantMove, first.IsGrounding, first.StandOnMap));
        // Both calls of Receive count, so two messages in a row come without the appearance and
        // the instant move that the first one had.
        Assert.Equal((null, false), (Receive().appearance, Receive().IsInstantMove));

        // The change is made inside the same appearance object, so comparing references would not
        // notice it.
        Player.appearance!.mobPet = "Wolf";
        Assert.Equal("Wolf", Receive().appearance?.mobPet);
        Assert.Null(Receive().appearance);
    }

    [Fact]
    public void TheRoomHoldsTwentySixOthersUnderTheIdsOfTheService()
    {
        // Each connection claims the same false identity. The player must still be found under the
        // id passed as the first argument.
        var liar = new NetworkMsgPlayerData { identify = "somebody else", nickName = "Ann" };
        for (var i = 0; i < 26; i++)
            PlayersManager.OnRemotePlayerConnected($"{i}", liar, null);
        // Joining again as "3" takes no new place, so it works in a full room, while "26" would be
        // one too many. The count of 27 is the 26 others and the local player.
        PlayersManager.OnRemotePlayerConnected("3", liar, null);
        Assert.Throws<InvalidOperationException>(() => PlayersManager.OnRemotePlayerConnected("26", liar, null));
        Assert.Equal(27, PlayersManager.GetAllPlayersCount());
        Assert.Equal("3", PlayersManager.GetRemotePlayer("3")?.identify);

        PanelHUD.Instance.messages.CleanChatMessages();
        // Nobody has joined as "26", so this call must leave no message. The single message comes
        // from "3".
        PlayersManager.OnRemotePlayerDisconnected("26");
        PlayersManager.OnRemotePlayerDisconnected("3");
        Assert.Contains("[FFFF55]Ann[-]", Assert.Single(_ground.Messages));
    }

    /// <summary>
    /// Without scales the default size applies. Zeros as the middle number of each group of three
    /// cut the height to 0.45 and leave the radius, while the last row halves the radius and leaves
    /// the height.
    /// </summary>
    [Theory]
    [InlineData(null, 1.68f, 0.42f)]
    [InlineData("1,0,1,1,0,1,1,0,1,1,0,1", 0.45f, 0.42f)]
    [InlineData("1,1,1,0,1,1,2,1,1,1,1,1", 1.68f, 0.21f)]
    public void TheBodyFollowsTheScalesOfItsParts(string? scales, float height, float radius)
    {
        var size = BodySize.Of(new NetworkMsgPlayerAppearancePlayer { scale = scales });
        Assert.Equal(height, size.Height, 0.001f);
        Assert.Equal(radius, size.Radius, 0.001f);
    }

    [Fact]
    public void AStillDisguiseStandsInTheMiddleOfItsCell()
    {
        Playground.PlayDisguise();
        // The player starts off the middle of the cell, so both the block and the player have to
        // be moved for the checks to hold.
        Player.position += new Vector3(0.3f, 0, -0.2f);
        Player.SetAppearanceStaticBlock(ItemBlocksManager.GetBlock(BlockId.Planks, 0)!);
        Player.RefreshPlayerModel();
        var block = Player.GameObject.GetComponentsBelow<VEChunkRenderer>().Single();
        Assert.Equal(Playground.Start + new Vector3(0.5f), block.bounds.Center);
        Assert.Equal(Playground.Start + new Vector3(0.5f, 0, 0.5f), Player.position);
    }

    [Fact]
    public void ANewRoleLeavesNothingOfTheLastOne()
    {
        Player.TakeRole(new PlayerRole
        {
            CanCraft = true, CanHardness = true, CanFly = true, IsForceFlying = true, IsUnseen = true,
            IsOnVehicle = true, IsOnParachute = true, HidesHeldItem = true, UntouchableSeconds = 9,
            Hand = () => ItemWeaponsManager.GetWeapon(WeaponId.Bow),
        });
        Assert.Equal([true, true, true, true, true, true, true, true], Flags());
        // No time passes between the two roles, so the nine untouchable seconds cannot have run
        // out: the new role itself must end them.
        Player.TakeRole(PlayerRole.Usual);
        Assert.Equal([false, false, false, false, false, false, false, false], Flags());
        Assert.Same(ProfileAppearance.CarriedWeapon, Player.equipedItem);

        bool[] Flags() =>
        [
            Player.canCraft, Player.canHardness, Player.canFly, Player.isForceFlying, Player.isUnseen,
            Player.isOnVehicle, Player.isOnParachute, Player.isUntouchable,
        ];
    }

    private NetworkMsgPlayerRegularData Receive() =>
        Records.Decode<NetworkMsgPlayerRegularData>(Records.Encode(Player.GetPlayerUpdatedData()));
}
