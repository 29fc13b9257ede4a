namespace Quorvanel;

/// <summary>
/// The maze runner: all players start in the same cell of a new maze. The first one at the blue banner ends the round.
/// </summary>
public sealed class MazeRunnerLogic : RoundLogic
{
    private const int PointsForTheGoal = 20;
    private const float ShareOfPlainMazes = 0.25f;

    /// <summary>The maze of the round; null outside a round.</summary>
    public Maze? Maze { get; private set; }

    public override byte[] GetParametersForStartGame() => GameRandom.Shared.Chance(ShareOfPlainMazes)
        ? MazeGenerator.Generate(20, 20)
        : MazeGenerator.GenerateMazeRooms(25, 25, 0.15f);

    protected override IEnumerable<Wait> PlayRound()
    {
        if (!Records.TryDecode<Maze>(StartParameters, "The maze", out var maze))
            throw new InvalidDataException("Failed to de-serialize the maze.");
        if (maze.name == _homeMap?.meta?.mapName)
            throw new InvalidDataException("The maze has the name of the waiting room.");
        Maze = maze;
        yield return RoomTasks.Start(LoadMaze(maze));

        SetPlayerStandOnMap(StandOnMapCategory.Game);
        FaceOpenWay(_gameMap!.map);
        TerminalBanner.Plant(_gameMap, maze.terminalPosition);
        StartClock();
        EnterRole(PlayerRole.Usual, MazeRunnerMode.Layout);
        ExplainGame();
        FadeIn();

        while (IsPlaying)
        {
            Referee();
            Hud.GetPart<HUDMazeRunner>().UpdateRemainingTimeProgress(timer);
            yield return Wait.Frame;
        }
        // There is no summary without a winner.
        if (paramFinishGame is { reason: NetworkMsgFinishReason.Timeout })
            Hud.messages.AddSystemMessage(VELocalization.Get("maze_timeout"));
    }

    protected override NetworkMsgFinish? Judge()
    {
        if (IsTimeUp)
            return new NetworkMsgFinish { reason = NetworkMsgFinishReason.Timeout };
        if (!PlayersManager.ExistPlayers(HasArrived))
            return null;
        return ResultByPoints(player => HasArrived(player) ? PointsForTheGoal : 0);
    }

    protected override IEnumerable<Wait> ClearRound()
    {
        MapsManager.instance.DestroyMap(MapsManager.instance.HideMap(_gameMap!));
        _gameMap = null;
        Maze = null;
        return [];
    }

    /// <summary>
    /// Turns the player to the direction with the longest view, so that the round does not start in front of a wall.
    /// </summary>
    private static void FaceOpenWay(Map map)
    {
        int[] yaws = [0, 90, 180, 270];
        Player.headDirection = new Vector2(0, yaws.MaxBy(FreeDistance));

        float FreeDistance(int yaw)
        {
            var (x, z) = MathF.SinCos(float.DegreesToRadians(yaw));
            var distance = 30f;
            MapRaycast.Raycast(map, new Ray(map.spawnPosition + Vector3.UnitY, new Vector3(x, 0, z)), ref distance);
            return distance;
        }
    }

    // Players who are still loading are in the waiting room, where the goal's coordinates may exist, too.
    private bool HasArrived(PlayerBase player) =>
        player.standOnMap == StandOnMapCategory.Game && Maze!.IsAtTerminal(player.position);

    private IEnumerator<Wait> LoadMaze(Maze maze)
    {
        PanelsManager.HideAllUIPanels();
        PanelsManager.HideUIPanel<PanelBackdrop>();
        var loading = PanelsManager.ShowUIPanel<PanelProgress>();
        loading.Alpha = 1;
        yield return FadeIn();
        var meta = new MapMetaRemote(maze.name) { game = GameIds.MazeRunner, minBlock = maze.minBlock, maxBlock = maze.maxBlock };
        var steps = MapsManager.instance.DoLoadRemoteMap(meta, maze.map, loading.SetProgress);
        yield return RoomTasks.Start(RoomMaps.Load(meta, steps));
        SetGameMap(MapsManager.instance.GetMap(meta)!);
        yield return FadeOut();
    }
}
