namespace Quorvanel.Game.Tests;

/// <summary>
/// A local player who does not move, uses the blocks of a map that is not shown, and records the actions that would be sent to
/// others.
/// </summary>
internal sealed class TestPlayer : LocalPlayer, IBlockUser
{
    public readonly List<NetworkMsgPlayerAction> Actions = [];

    public Map Map { get; set; } = null!;

    public static TestPlayer Create(bool canCraft = true)
    {
        Startup.Run();
        var player = PlayersManager.Create<TestPlayer>(VEPersistent.instance);
        player.IsEnabled = player.GameObject.GetComponent<CharacterMotor>()!.IsEnabled = false;
        player.appearance = new NetworkMsgPlayerAppearancePlayer();
        player.canCraft = canCraft;
        player.active = true;
        return player;
    }

    bool IBlockUser.Operate(Vector3i pos, string operation, string? content)
    {
        if (!Map.GetBlock(pos).block!.controller.Operate(Map, pos, operation, content))
            return false;
        Actions.Add(FarPlayer.Operate(pos, operation, content));
        return true;
    }

    void IBlockUser.Turn(Vector3i pos, DataBlock rail)
    {
        Map.ChangeBlock(pos, rail);
        Actions.Add(new NetworkMsgPlayerCraft { parameters = $"{rail}{rail.direction}" });
    }

    public override void AddNetworkMsgAction(NetworkMsgPlayerAction action) => Actions.Add(action);
}
