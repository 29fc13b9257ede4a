namespace Quorvanel.Game.Tests;

/// <summary>A local player who does not move, and records the actions that would be sent to others.</summary>
internal sealed class TestPlayer : LocalPlayer
{
    public readonly List<NetworkMsgPlayerAction> Actions = [];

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

    protected override void QueueNetworkMsgAction(NetworkMsgPlayerAction action) => Actions.Add(action);
}
