/*
 * Checks the lists of players and the panel of operations on a player, in a Playground with the
 * local player, Anna and Bob in a running round. Tests show a panel, collect its active cells with
 * Rows, and read names and icons from the components below them. Press clicks an icon as a player
 * would.
 */
using System.Numerics;

namespace Quorvanel.Game.Tests;

[Collection(GameScene.Name)]
public sealed class PlayerListTests : IDisposable
{
    private readonly Playground _ground = new();
    private readonly RemotePlayer _anna;
    private readonly RemotePlayer _bob;

    public PlayerListTests()
    {
        _ground.Player.nickName = "Me";
        Playground.Play(GameIds.MurderMystery);
        _anna = _ground.Join("Anna", Vector3.UnitX);
        _bob = _ground.Join("Bob", Vector3.UnitZ);
    }

    public void Dispose() => _ground.Dispose();

    [Theory]
    [InlineData("Bob", "Bob Me Anna")]
    [InlineData(null, "Me Anna Bob")]
    [InlineData("Gone", "Me Anna Bob")]
    public void TheCreatorComesFirstAndTheLocalPlayerNext(string? creator, string order)
    {
        // An attribute can hold only constants, so null stands for the local player's id. "Gone"
        // is a creator who is not in the room: nobody gets the owner's icon, and the local player
        // moves to the top.
        NetworkRoom.room!.creatorId = creator ?? VEPlayerData.Identify;
        var rows = Rows(PanelsManager.ShowUIPanel<PanelPlayersWaitingRoom>());
        Assert.Equal(order, string.Join(' ', rows.Select(NameIn)));
        Assert.Equal([creator != "Gone", false, false], rows.Select(row => Shows(row, "IconOwner")));
    }

    [Fact]
    public void ASkullMarksTheDead()
    {
        _bob.killedBy = _anna.identify;
        var rows = Rows(PanelsManager.ShowUIPanel<PanelPlayersMurderMystery>());
        Assert.Equal(["Bob"], rows.Where(row => Shows(row, "IconSkull")).Select(NameIn));
    }

    [Fact]
    public void TheRowOfAPlayerWhoLeftDoesNotActOnItsSuccessor()
    {
        // The second row is Anna's, after the local player's. It is kept while Anna leaves and
        // Cleo joins, and pressing it must then open nothing.
        var row = Rows(PanelsManager.ShowUIPanel<PanelPlayersWaitingRoom>())[1];
        PlayersManager.OnRemotePlayerDisconnected("Anna");
        _ground.Join("Cleo", Vector3.UnitX);
        Press(row, "IconGear");
        Assert.True(Script.IsGone(nameof(PanelPlayerOperations)));
    }

    [Fact]
    public void NobodyIsRemovedDuringARound()
    {
        NetworkRoom.room!.creatorId = VEPlayerData.Identify;
        PanelPlayerOperations.Open(_anna);
        Press(PanelsManager.GetUIPanel<PanelPlayerOperations>(), "IconBarrier");
        // A round is running, so even the creator gets an error instead of the question whether to
        // remove Anna.
        Assert.Equal([VELocalization.Get("kick_err")], PanelsManager.GetUIPanel<PanelPopupOk>().parameters!);
        Assert.True(Script.IsGone(nameof(PanelPopupYesNo)));
    }

    /// <summary>
    /// Skips inactive cells, which show no player.
    /// </summary>
    private static PanelPlayersCell[] Rows(PanelPlayers list) =>
        [.. list.GameObject.GetComponentsBelow<PanelPlayersCell>().Where(row => row.active)];

    private static string NameIn(PanelPlayersCell row) => Markup.Strip(row.GameObject.GetComponentsBelow<Label>().First().Text);

    /// <summary>
    /// Only running sprites count, so a hidden icon reads as missing.
    /// </summary>
    private static Sprite? Find(Component within, string sprite) =>
        within.GameObject.GetComponentsBelow<Sprite>().FirstOrDefault(shown => shown.IsRunning && shown.SpriteName == sprite);

    private static bool Shows(Component row, string sprite) => Find(row, sprite) != null;

    /// <summary>
    /// The icon itself takes no clicks; the button is looked up among its parents. If the icon is
    /// not shown, the test fails here with an exception.
    /// </summary>
    private static void Press(Component within, string icon) =>
        Find(within, icon)!.GameObject.GetComponentInParents<Button>()!.Clicks.ForEach(click => click());
}
