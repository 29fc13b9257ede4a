/*
 * Checks that a used sign or guarded door takes the HUD away until its dialog is completed. Each
 * test builds its blocks around the player through HudGround, shows a layout, clicks once and
 * gives the dialog half a second to open before it types. The results are read from the active map
 * and the static Hud and Window, so the blocks must stand before the click.
 */
using System.Numerics;
using static Quorvanel.Game.Tests.HudGround;

namespace Quorvanel.Game.Tests;

/// <summary>Tests of the dialogs that blocks open in place of the HUD.</summary>
[Collection(GameScene.Name)]
public sealed class BlockDialogTests : IDisposable
{
    private const int Door = 64, Sign = 68, Guard = 253;

    private readonly HudGround _play = new();

    private static MapManager Manager => MapsManager.activedMapManager!;

    public void Dispose() => _play.Dispose();

    [Fact]
    public void ABuilderWritesOnASignAndGetsTheViewBack()
    {
        _play.Ground.Put(0, 1, 3, new DataBlock(BlockId.Stone));
        var sign = Place(Sign, 0, 1, 2);
        _play.Show(HUDLayout.Building);
        _play.Press(Key.Mouse2);
        _play.Run(0.5);
        Assert.False(Window.Main.CapturesPointer);

        // The HUD must still be hidden before each line, so the first four Returns only start a
        // new line. The Return on the empty fifth line closes the dialog, and that empty line is
        // why the stored text ends in a line break.
        foreach (var line in (string[])["Welcome", "to", "my", "home", ""])
        {
            Assert.False(Hud.active);
            _play.Ground.Scene.Type(line);
            _play.Press(Key.Return);
        }
        Assert.Equal("Welcome\nto\nmy\nhome\n", Manager.GetSignText(sign));
        Assert.True(Hud.active && Window.Main.CapturesPointer);
    }

    [Fact]
    public void AGuardedDoorOpensToItsCodeOnly()
    {
        _play.Ground.Put(1, 1, 2, new DataBlock(BlockId.Stone));
        var door = Place(Door, 0, 0, 2);
        var guard = Place(Guard, 1, 1, 1);
        DoorGuardBlockController.GetDoorGuardByGuard(Manager.map, guard)!.Password = 1234;
        _play.Show(HUDLayout.WaitingRoom);
        _play.Press(Key.Mouse1);
        _play.Run(0.5);

        // The wrong code must leave the dialog open, because the right one is typed next without
        // another click on the guard.
        Enter("1235");
        Assert.False(Hud.active || Manager.map.GetBlockStatus(door));
        Enter("1234");
        Assert.True(Hud.active && Manager.map.GetBlockStatus(door));

        void Enter(string code)
        {
            foreach (var digit in code)
                _play.Ground.Scene.Type($"{digit}");
            _play.Press(Key.Return);
        }
    }

    /// <summary>Places a block that faces the player, at an offset from the player's feet.</summary>
    private static Vector3i Place(int id, int x, int y, int z)
    {
        var cell = Playground.Start + new Vector3i(x, y, z);
        // The tests place blocks at positive z offsets, so a block that faces minus Z looks back
        // at the player.
        var facing = BlockDirectionUtils.ToBlockDirection(-Vector3.UnitZ);
        Assert.True(Manager.SetBlockAndRebuild(cell, new DataBlock(id).block!, 0, facing));
        return cell;
    }
}
