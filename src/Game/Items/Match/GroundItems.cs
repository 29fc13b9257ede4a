namespace Quorvanel;

/// <summary>
/// What lies on the ground in a match. Every member keeps a copy. The server delivers all messages in one order, and drops and picks
/// are applied as they arrive, so the copies agree at each moment, also when the master leaves.
/// </summary>
/// <param name="container">The node that the models hang below.</param>
/// <param name="onCaught">Called with what has reached the local player.</param>
public sealed class GroundItems(Transform container, Action<VEItemInventory> onCaught)
{
    private const int MaxItems = 1024;
    private const float PickDistanceSquared = 2.5f;
    private const double SecondsUntilOwnPick = 3;

    private readonly List<VEItemGround> _items = [];

    /// <summary>The ids of all that has lain there in this round, so that nothing is put there twice.</summary>
    private readonly HashSet<string> _knownIds = [];

    private int _dropIndex;
    private string? _masterId;

    public IReadOnlyList<VEItemGround> Items => _items;

    private static LocalPlayer Player => PlayersManager.localPlayer;

    /// <summary>Puts a stack down, unless it is known already.</summary>
    public void Add(string id, VEItemInventory stack, Vector3 from, Vector3 position)
    {
        if (_items.Count < MaxItems && _knownIds.Add(id))
            _items.Add(new VEItemGround(id, stack, from, position, container));
    }

    /// <summary>Throws a stack out in front of the local player, for all to see. The caller has taken it away from him.</summary>
    public void Drop(VEItemInventory stack)
    {
        var item = new VEItemGround(
            $"{NetworkRoom.ActorId}_{_dropIndex++}", stack, Player.position + PickupFlight.Chest, FindPlaceInFront(), container);
        _knownIds.Add(item.id);
        _items.Add(item);
        Player.AddNetworkMsgAction(Describe(item));
    }

    /// <summary>
    /// On the master: gives what has landed to players beside it, by chance if there are several. It is called in each pass of the round.
    /// </summary>
    public void MasterCheckPickGroundItems()
    {
        if (!NetworkRoom.IsMasterClient)
            return;
        var pickers = PlayersManager.GetPlayers(player => player.IsAlive && player.standOnMap == StandOnMapCategory.Game);
        foreach (var item in _items)
        {
            if (item.picker != null || item.IsDropping || ChoosePicker(pickers, item) is not { } picker)
                continue;
            item.picker = picker.identify;
            Player.AddNetworkMsgAction(new NetworkMsgPlayerServerPickItem { item_id = item.id, picker = item.picker });
        }
    }

    /// <summary>Applies what another member has dropped. The id must be one of the sender's own.</summary>
    public void OnDropped(string senderId, Vector3 senderPosition, NetworkMsgPlayerDropItem drop)
    {
        if (IsFrom(senderId, drop.item_id))
            Add(drop, senderPosition + PickupFlight.Chest);
    }

    /// <summary>Applies the master's decision who gets an item. One that still falls lands first.</summary>
    public void OnPicked(NetworkMsgPlayerServerPickItem pick)
    {
        if (_items.Find(item => item.id == pick.item_id) is { picker: null } item)
            item.picker = pick.picker;
    }

    /// <summary>What a late joiner has to be told.</summary>
    public List<NetworkMsgPlayerDropItem?> DescribeAll() => [.. _items.Where(item => item.picker == null).Select(Describe)];

    /// <summary>Takes over what the master has told a late joiner.</summary>
    public void AddAll(IEnumerable<NetworkMsgPlayerDropItem?> items)
    {
        foreach (var item in items)
        {
            if (item?.IsValid() == true)
                Add(item, item.position);
        }
    }

    public void Update()
    {
        container.GameObject.IsActive = Player.standOnMap == StandOnMapCategory.Game;
        RepeatDropsToNewMaster();
        for (var i = _items.Count - 1; i >= 0; i--)
        {
            var item = _items[i];
            if (item.IsDropping || item.picker == null)
                item.Rest();
            else if (PlayersManager.GetPlayerById(item.picker) is not { } picker)
                RemoveAt(i);
            else if (item.FlyTo(picker))
                Catch(i, picker);
        }
    }

    public void Clear()
    {
        foreach (var item in _items)
            item.Remove();
        _items.Clear();
        _knownIds.Clear();
    }

    private static NetworkMsgPlayerDropItem Describe(VEItemGround item) => new()
    {
        item_id = item.id,
        item = ItemsManager.ItemToStringId(item.item_inventory.item),
        amount = item.item_inventory.amount,
        stackable = item.item_inventory.stackable,
        title = item.item_inventory.GetDisplayTitle(force_english: true),
        description = item.item_inventory.GetDisplayDescription(force_english: true),
        position = item.position,
        parameters = item.item_inventory.parameters,
    };

    /// <summary>One of those in reach, each with the same chance.</summary>
    private static PlayerBase? ChoosePicker(List<PlayerBase> players, VEItemGround item)
    {
        PlayerBase? chosen = null;
        var inReach = 0;
        foreach (var player in players)
        {
            if (Vector3.DistanceSquared(player.position, item.position) <= PickDistanceSquared && !HasJustThrown(player, item)
                && GameRandom.Shared.Next(++inReach) == 0)
            {
                chosen = player;
            }
        }
        return chosen;
    }

    /// <summary>Who throws something away at a wall does not want it back at once.</summary>
    private static bool HasJustThrown(PlayerBase player, VEItemGround item) =>
        item.RestingSeconds < SecondsUntilOwnPick && IsFrom(player.identify, item.id);

    /// <summary>Whether an id is one of those that a member gives to the things he throws.</summary>
    private static bool IsFrom(string? playerId, string? itemId) =>
        new FieldReader(itemId, '_').TryRead(out int actor) && NetworkRoom.GetPlayer(actor)?.UserId == playerId;

    /// <summary>A place on the ground two steps ahead, or nearer if a wall is in the way.</summary>
    private static Vector3 FindPlaceInFront()
    {
        const float MaxTurn = 45, Height = 0.5f, Step = 0.5f, Distance = 2;
        var turn = Rotation.About(Vector3.UnitY, GameRandom.Shared.Between(-MaxTurn, MaxTurn));
        var step = Vector3.Transform(Player.rotationYaw.Forward, turn) * Step;
        var place = Player.position + new Vector3(0, Height, 0);
        if (MapsManager.activedMap is not { } map)
            return place;
        for (var gone = 0f; gone < Distance && !IsWall(map.GetBlock(Vector3i.Floor(place + step))); gone += Step)
            place += step;
        var ground = MapUtils.GetMaxYBelow(map, Vector3i.Floor(place));
        return ground < 0 ? place : place with { Y = ground + 1 + Height };

        static bool IsWall(DataBlock cell) => cell.block?.HasFlatTop(cell) == true;
    }

    private void Add(NetworkMsgPlayerDropItem drop, Vector3 from)
    {
        if (drop.item_id != null && ItemsManager.StringIdToItem(drop.item) is { } item)
            Add(drop.item_id, new VEItemInventory(item, drop.amount, drop.stackable, drop.parameters), from, drop.position);
    }

    /// <summary>The last master may have left before passing them on. Those who know them do nothing.</summary>
    private void RepeatDropsToNewMaster()
    {
        if (_masterId == NetworkRoom.MasterClientId)
            return;
        _masterId = NetworkRoom.MasterClientId;
        var own = $"{NetworkRoom.ActorId}_";
        foreach (var item in _items.Where(item => item.picker == null && item.id.StartsWith(own, StringComparison.Ordinal)))
            Player.AddNetworkMsgAction(Describe(item));
    }

    private void Catch(int index, PlayerBase picker)
    {
        var stack = _items[index].item_inventory;
        RemoveAt(index);
        if (picker == Player)
            onCaught(stack);
    }

    private void RemoveAt(int index)
    {
        _items[index].Remove();
        _items.RemoveAt(index);
    }
}
