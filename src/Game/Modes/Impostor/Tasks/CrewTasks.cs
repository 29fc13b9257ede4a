namespace Quorvanel;

/// <summary>A task of the local player.</summary>
/// <param name="TaskIndex">The index of the mini-game, from 0 to 9.</param>
public sealed record ZivuvIdaziviriTask(AIRoomCategory Room, ZivuvIdaziviriRoomMeta RoomData, int TaskIndex);

/// <summary>
/// The local player's tasks, each in a different room. A tag floats above the lever of each task, and a marker points to it. They
/// exist on this machine only.
/// </summary>
internal sealed class CrewTasks
{
    public const int MaxTasks = 4;

    private const int Kinds = 10;
    private const float TagHeight = 2.4f, MarkerOpacity = 0.8f;

    private readonly List<ZivuvIdaziviriTask> _held = [];
    private readonly Queue<int> _kinds = [];
    private readonly List<PlayerHud> _tags = [];
    private IReadOnlyDictionary<AIRoomCategory, ZivuvIdaziviriRoomMeta> _rooms = new Dictionary<AIRoomCategory, ZivuvIdaziviriRoomMeta>();

    public IReadOnlyList<ZivuvIdaziviriTask> Held => _held;

    private static HUDPositionIndicators Markers => PanelHUD.Instance.positionIndicators;

    public void Begin(ZivuvIdaziviriMapMeta ship)
    {
        End();
        _rooms = ship.Rooms;
    }

    public void End()
    {
        _held.Clear();
        _kinds.Clear();
        _tags.ForEach(tag => tag.active = false);
        Markers.HideIndicators();
    }

    public void Destroy()
    {
        _tags.ForEach(tag => tag.GameObject.Destroy());
        _tags.Clear();
    }

    public ZivuvIdaziviriTask? Find(AIRoomCategory room) => _held.Find(task => task.Room == room);

    /// <summary>Adds random tasks, up to the maximum number.</summary>
    /// <param name="skipped">The room that gets no task. The meeting room never gets one.</param>
    public void CreateTasks(int count, AIRoomCategory skipped = AIRoomCategory.Meeting)
    {
        AIRoomCategory[] free = [.. _rooms.Keys.Where(room =>
            room != AIRoomCategory.Meeting && room != skipped && Find(room) == null)];
        GameRandom.Shared.Shuffle(free);
        foreach (var room in free.Take(Math.Min(count, MaxTasks - _held.Count)))
        {
            var place = _rooms[room];
            _held.Add(new ZivuvIdaziviriTask(room, place, PickMiniGame()));
            ShowTag(room, place.Position);
            Markers.ShowIndicator(place.Position, place.IndicatorColor.WithAlpha(MarkerOpacity), $"{room}");
        }
    }

    /// <summary>Removes the finished task in a room, and adds one in another room.</summary>
    public void Finish(AIRoomCategory room)
    {
        Markers.HideIndicator($"{room}");
        _tags.Find(tag => tag.active && tag.Parameter == $"{(int)room}")?.active = false;
        _held.RemoveAll(task => task.Room == room);
        CreateTasks(1, skipped: room);
    }

    /// <summary>Turns the tags towards the camera.</summary>
    public void Update()
    {
        foreach (var tag in _tags)
        {
            if (tag.active)
                tag.LookAtTransform(VECamera.cameraTransform);
        }
    }

    /// <summary>Returns a random mini-game. None is repeated before all others were played.</summary>
    private int PickMiniGame()
    {
        if (_kinds.Count == 0)
        {
            int[] kinds = [.. Enumerable.Range(0, Kinds)];
            GameRandom.Shared.Shuffle(kinds);
            kinds.ExecuteForEach(_kinds.Enqueue);
        }
        return _kinds.Dequeue();
    }

    private void ShowTag(AIRoomCategory room, Vector3 place)
    {
        var tag = _tags.Find(tag => !tag.active);
        if (tag == null)
        {
            tag = new GameObject("task_hud").AddComponent<PlayerHud>();
            _tags.Add(tag);
        }
        tag.Parameter = $"{(int)room}";
        tag.active = true;
        tag.SetLocalPosition(place + new Vector3(0, TagHeight, 0));
        tag.SetHud(showIcon: false, VELocalization.Get("task_avail"), VELocalization.Get("click_me"));
    }
}
