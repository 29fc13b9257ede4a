/*
 * Checks visits to the player's own map with real scenes and files: unreadable data, a failed
 * save, a restored seat, a refused deletion and objects left behind. The constructor registers the
 * lobby and building scenes before it runs the startup and loads the player data. Enter and Leave
 * wait through WaitFor until the expected panel is fully shown, so the steps after them meet a
 * finished screen.
 */
namespace Quorvanel.Game.Tests;

[Collection(GameScene.Name)]
public sealed class BuildingTests : IDisposable
{
    private readonly GameScene _scene = new();

    public BuildingTests()
    {
        Scene.Register(Lobby.SceneName, Lobby.BuildScene);
        Scene.Register(Building.SceneName, Building.BuildScene);
        Startup.Run();
        _scene.Finish(VEPlayerData.LoadPlayerData());
    }

    /// <summary>
    /// The map is looked up again at each access, so the result changes once the home has been
    /// replaced.
    /// </summary>
    private static ThirdPartyMapMeta Home => ThirdPartyMapsManager.GetNewlyCreatedMap(GameIds.Home)!;

    public void Dispose() => _scene.Dispose();

    [Fact]
    public void AMapThatCannotBeReadIsKeptAndTheLobbyHasANewHome()
    {
        _scene.ExpectError("data.bin was refused");
        // Keeps the old map at hand, because Home returns a different one after the failure.
        var damaged = Home;
        File.WriteAllText(damaged.DataPath, "no map");

        Building.Open(damaged);
        WaitFor<PanelPopupOk>().active = false;
        WaitFor<PanelLobby>();

        // The search covers the folder's files by content, so the refused data may have been given
        // another name.
        Assert.Contains(Directory.GetFiles(damaged.ParentPath), file => File.ReadAllText(file) == "no map");
        Assert.NotEqual(damaged.data.id, Home.data.id);
    }

    [Fact]
    public void AFailedSaveKeepsThePlayerInTheMapToTryAgain()
    {
        _scene.ExpectError("could not be written");
        var built = new Vector3i(19, 9, 6);
        Enter();
        MapsManager.activedMap!.SetBlock(built, new DataBlock(BlockId.Grass));
        // A file that takes the place of the folder makes the next save fail.
        Directory.Delete(Home.ParentPath, recursive: true);
        File.WriteAllText(Home.ParentPath, "in the way");

        RoomScene.Current!.Leave();
        WaitFor<PanelPopupOk>().active = false;
        // Closing the question without an answer must leave the player in the building scene.
        WaitFor<PanelPopupYesNo>().active = false;
        Assert.Equal(Building.SceneName, Scene.Current);

        // With the obstacle gone, leaving again can save. The block found on the next visit shows
        // that the failed attempt didn't lose the change.
        File.Delete(Home.ParentPath);
        Leave();
        Enter();
        Assert.Equal(BlockId.Grass, MapsManager.activedMap!.GetBlock(built).blockID);
    }

    [Fact]
    public void APlayerWhoLeftWhileSittingStartsSitting()
    {
        Enter();
        // The chair goes into the cell where the player stands, so the seat and the saved position
        // agree.
        var seat = Vector3i.Floor(PlayersManager.localPlayer.position);
        var chair = ItemBlocksManager.Blocks.First(item => item.block is ChairBlock);
        MapsManager.activedMap!.SetBlock(seat, new DataBlock(chair.id));
        PlayersManager.localPlayer.IsSitDown = true;
        Leave();
        Enter();
        _scene.Run(1);
        Assert.Equal((true, seat), (PlayersManager.localPlayer.IsSitDown, Vector3i.Floor(PlayersManager.localPlayer.position)));
    }

    [Fact]
    public void ASharedMapCannotBeDeleted()
    {
        var shared = ThirdPartyMapsManager.CreateMap(DayTimeButton.Day, GameIds.Home, 20, 20, "Shared")!;
        // Registers the map as shared under its own id, which is what DeleteMap has to notice
        // before it deletes anything.
        WorkshopManager.AddDocument(WorkshopDocumentSource.LocalSharing, WorkshopManager.CreateDocumentForSharing(
            WorkshopShareType.Map, shared.data.id, shared.data.updated).document);
        PanelsManager.ShowUIPanel<PanelLocalMaps>().DeleteMap(shared);
        Assert.Contains(VELocalization.Get("del_ws_error"), HudGround.TextsOf(WaitFor<PanelPopupOk>()));
    }

    [Fact]
    public void VisitsLeaveNoObjectsBehind()
    {
        // The first visit may create objects that last, so the comparison is between the second
        // and the third.
        var counts = new int[3];
        for (var visit = 0; visit < counts.Length; visit++)
        {
            Enter();
            Leave();
            counts[visit] = int.Parse(Script.Queries["objects"]([]));
        }

        Assert.Equal(counts[1], counts[2]);
    }

    private void Enter()
    {
        Building.Open(Home);
        WaitFor<PanelHUD>();
    }

    private void Leave()
    {
        RoomScene.Current!.Leave();
        WaitFor<PanelLobby>();
    }

    private T WaitFor<T>() where T : PanelBase
    {
        var panel = PanelsManager.GetUIPanel<T>();
        // The condition is tried for up to a minute of real time, and each try moves the scene on
        // by 0.1 seconds.
        Assert.True(SpinWait.SpinUntil(IsShown, TimeSpan.FromMinutes(1)), $"{typeof(T).Name} is not shown.");
        return panel;

        bool IsShown()
        {
            _scene.Run(0.1);
            // An active panel may still be fading in, so full opacity is required too.
            return panel is { active: true, Alpha: >= 1 };
        }
    }
}
