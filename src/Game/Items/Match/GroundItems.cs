namespace Quorvanel;

/// <summary>
/// The items on the ground in a match. Every member of the room has a copy of this list. The server delivers all messages in
/// the same order, and drops and pick-ups are applied on arrival, so the copies always agree, even when the master leaves.
/// </summary>
/// <param name="container">The parent of the models.</param>
/// <param name="onCaught">The callback for items that have reached the local player.</param>
public sealed class GroundItems(Transform container, Action<VEItemInventory> onCaught)
{
    private const int MaxItems = 1024;
    private const float PickDistanceSquared = 2.5f;
    private const double SecondsUntilOwnPick = 3;

    private readonly List<VEItemGround> _items = [];

    /// <summary>The ids of all items that were dropped in this round, so that none is added twice.</summary>
    private readonly HashSet<string> _knownIds = [];

    private int _dropIndex;
    private string? _masterId;

    public IReadOnlyList<VEItemGround> Items => _items;

    private static LocalPlayer Player => PlayersManager.localPlayer;

    /// <summary>Adds a stack, unless an item with this id was added before.</summary>
    public void Add(string id, VEItemInventory stack, Vector3 from, Vector3 position)
    {
        if (_items.Count < MaxItems && _knownIds.Add(id))
            _items.Add(new VEItemGround(id, stack, from, position, container));
    }

    /// <summary>
    /// Drops a stack in front of the local player, and reports it to the others. The caller has to
    /// remove it from the inventory.
    /// </summary>
    public void Drop(VEItemInventory stack)
    {
        var item = new VEItemGround(
            $"{NetworkRoom.ActorId}_{_dropIndex++}", stack, Player.position + PickupFlight.Chest, FindPlaceInFront(), container);
        _knownIds.Add(item.id);
        _items.Add(item);
        Player.AddNetworkMsgAction(Describe(item));
    }

    /// <summary>
    /// Assigns items on the ground to players next to them, at random if there are several. Called regularly during a round;
    /// only the master does anything.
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

    /// <summary>Adds an item that another member has dropped. Ids that do not belong to the sender are ignored.</summary>
    public void OnDropped(string senderId, Vector3 senderPosition, NetworkMsgPlayerDropItem drop)
    {
        if (IsFrom(senderId, drop.item_id))
            Add(drop, senderPosition + PickupFlight.Chest);
    }

    /// <summary>Applies the master's decision about who gets an item. If it is still falling, it lands first.</summary>
    public void OnPicked(NetworkMsgPlayerServerPickItem pick)
    {
        if (_items.Find(item => item.id == pick.item_id) is { picker: null } item)
            item.picker = pick.picker;
    }

    /// <summary>Returns the items to send to a player who joins during the round.</summary>
    public List<NetworkMsgPlayerDropItem?> DescribeAll() => [.. _items.Where(item => item.picker == null).Select(Describe)];

    /// <summary>Adds the items that the master sends to a player who joins during the round.</summary>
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

    /// <summary>Returns a random player among those who are close enough, or null.</summary>
    private static PlayerBase? ChoosePicker(List<PlayerBase> players, VEItemGround item)
    {
        PlayerBase? chosen = null;
        var inReach = 0;
        foreach (var player in players)
        {
            if (Vector3.DistanceSquared(player.position, item.position) <= PickDistanceSquared && !HasStayed(player, item)
                && GameRandom.Shared.Next(++inReach) == 0)
            {
                chosen = player;
            }
        }
        return chosen;
    }

    /// <summary>
    /// Whether a player who is close to an item has dropped it, and was not away since. The inventory may have no room for it.
    /// </summary>
    private static bool HasStayed(PlayerBase player, VEItemGround item)
    {
        if (item.RestingSeconds >= SecondsUntilOwnPick || !IsFrom(player.identify, item.id))
            return false;
        item.RestAgain();
        return true;
    }

    /// <summary>Whether a player has dropped the item with an id. The ids start with the player's number in the room.</summary>
    private static bool IsFrom(string? playerId, string? itemId) =>
        new FieldReader(itemId, '_').TryRead(out int actor) && NetworkRoom.GetPlayer(actor)?.Identify == playerId;

    /// <summary>Returns a place on the ground two blocks ahead of the player, or nearer if there is a wall.</summary>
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

    /// <summary>
    /// Repeats the player's own drops for a new master, because the last one may have left before forwarding them. Members
    /// who know the items ignore this.
    /// </summary>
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
