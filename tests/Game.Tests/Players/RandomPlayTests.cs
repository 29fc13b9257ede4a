/*
 * Plays with random inputs on several maps and checks after each turn that the player is inside
 * the world and not inside a solid cube. PressAnything chooses the inputs for a quarter of a
 * second, and the test also swaps the held item. Where building is off, CanGetAway tries from time
 * to time to walk out of the place reached. Memory is measured at half time and at the end.
 */
using System.Numerics;
using static Quorvanel.Game.Tests.Playground;

namespace Quorvanel.Game.Tests;

[Collection(GameScene.Name)]
public sealed class RandomPlayTests : IDisposable
{
    /// <summary>The duration of the test in seconds. Set the variable to play for longer.</summary>
    private static readonly int _seconds = int.Parse(Environment.GetEnvironmentVariable("RANDOM_PLAY_SECONDS") ?? "20");

    private readonly Playground _ground = new();
    /// <summary>
    /// The fixed seed gives the same sequence of choices in each run, so a failure can be repeated.
    /// </summary>
    private readonly Random _random = new(18);

    private LocalPlayer Player => _ground.Player;

    public void Dispose() => _ground.Dispose();

    [Theory]
    [InlineData("School", true)]
    [InlineData("Librarys", false)]
    [InlineData("Pyramid", false)]
    public void NoInputMovesThePlayerIntoAWallOrOutOfTheWorld(string name, bool builds)
    {
        _ground.Visit(name);
        var map = _ground.Map;
        Player.canCraft = Player.canFly = builds;
        VEItem?[] items = [null, ItemWeaponsManager.GetWeapon(WeaponId.Bow), ItemWeaponsManager.GetWeapon(WeaponId.RedSnowball)];
        ItemBlock[] blocks = [.. ItemBlocksManager.Blocks];
        var memory = new List<long>();

        // A turn lasts 0.25 seconds, so four of them make one second of play.
        for (var turn = 0; turn < _seconds * 4; turn++)
        {
            PressAnything();
            _ground.MaterialSelected = blocks[_random.Next(blocks.Length)];
            Player.RefreshPlayerModelItem(_random.Next(2) == 0 ? _ground.MaterialSelected : items[_random.Next(items.Length)]);
            _ground.Scene.Run(0.25);
            _ground.TakeSent<NetworkMsgPlayerAction>();

            // The cell is taken 0.8 above the feet, so the block the player stands on is not
            // mistaken for one around the body.
            var chest = Vector3i.Floor(Player.position + new Vector3(0, 0.8f, 0));
            Assert.True(WorldPosition.Check(chest), $"The player is at {Player.position} after {turn} turns.");
            Assert.False(map.GetBlock(chest).block is CubeBlock { isSolid: true }, $"The player is in the block at {chest}.");
            // A player who may build can be enclosed by the own blocks, and break out again.
            if (!builds && turn % 16 == 15)
                Assert.True(CanGetAway(), $"The player is stuck at {Player.position} after {turn} turns.");
            // With 20 seconds there are 80 turns, and this holds at turns 39 and 79. The list thus
            // gets exactly the two entries compared below, and the second half may add at most 16
            // MB.
            if (turn % (_seconds * 2) == _seconds * 2 - 1)
                memory.Add(GC.GetTotalMemory(forceFullCollection: true));
        }
        Assert.InRange(memory[1] - memory[0], long.MinValue, 16 << 20);
    }

    /// <summary>Whether the player can move half a block in any direction by jumping.</summary>
    private bool CanGetAway()
    {
        var start = Player.position;
        // Buttons stay held until they are changed, so those of the last random turn are let go
        // before this attempt.
        InputsManager.CleanInputs();
        Push(1);
        Hold<ButtonJump>();
        // Eight turns of 45 degrees make a full circle, with 0.4 seconds of jumping ahead for each
        // direction.
        for (var side = 0; side < 8; side++)
        {
            Player.headDirection = new Vector2(0, Player.headDirection.Y + 45);
            _ground.Scene.Run(0.4);
            // Height is left out, as jumping on the spot would otherwise count as getting away.
            if (((Player.position - start) with { Y = 0 }).Length() > 0.5f)
                return true;
        }
        return false;
    }

    /// <summary>
    /// Each button is set anew in every turn, and a false value releases it. The player walks
    /// backwards in about one turn of four.
    /// </summary>
    private void PressAnything()
    {
        Push(_random.Next(4) == 0 ? -1 : 1, _random.Next(-1, 2));
        Player.headDirection = new Vector2(_random.Between(-60, 80), Player.headDirection.Y + _random.Between(-50, 50));
        Hold<ButtonJump>(_random.Next(3) == 0);
        Hold<ButtonDash>(_random.Next(2) == 0);
        Hold<ButtonSneak>(_random.Next(8) == 0);
        Hold<ButtonAttack>(_random.Next(3) == 0);
        Hold<ButtonBuild>(_random.Next(2) == 0);
        if (_random.Next(10) == 0)
            Player.SwitchAngleOfView();
    }
}
