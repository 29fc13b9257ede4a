namespace Quorvanel;

/// <summary>
/// A stack on the ground. It falls to its place, stays there until the room's master assigns it to a player,
/// and then flies to that player.
/// </summary>
public sealed class VEItemGround
{
    /// <summary>The prefix for the ids of items that fall from the sky in a crate with a parachute.</summary>
    public const string SupplyPrefix = "supply_";

    private const float ItemScale = 0.45f, ArmorScale = 1 / 32f, CrateScale = 2;
    private const float FallSecondsPerBlock = 0.125f, CrateSecondsPerBlock = 0.25f;
    private const float BobHeight = 0.12f;

    /// <summary>The rotation in degrees per second. Most items are flat, so none should show its edge for long.</summary>
    private const float TurnPerSecond = 60;

    private readonly Transform _node;
    private readonly float _fallSeconds;
    private readonly double _fallStart = Time.Real;
    private double _restStart;
    private VERenderer? _renderer;
    private PickupFlight _flight;

    /// <param name="owner">The parent of the model.</param>
    public VEItemGround(string id, VEItemInventory item_inventory, Vector3 from, Vector3 position, Transform owner)
    {
        this.id = id;
        this.item_inventory = item_inventory;
        this.from = from;
        this.position = position;
        _node = owner.CreateChild(id);
        _node.Position = from;
        var isCrate = id.StartsWith(SupplyPrefix, StringComparison.Ordinal);
        _fallSeconds = Vector3.Distance(from, position) * (isCrate ? CrateSecondsPerBlock : FallSecondsPerBlock);
        _restStart = _fallStart + _fallSeconds;
        if (isCrate)
            ShowCrate();
        else
            ShowItem();
    }

    /// <summary>The id, which is the same on all machines.</summary>
    public string id { get; }

    public VEItemInventory item_inventory { get; }

    /// <summary>The point where the item starts to fall.</summary>
    public Vector3 from { get; }

    /// <summary>The point where the item lands.</summary>
    public Vector3 position { get; }

    /// <summary>The id of the player who gets the item, or null while it is free. Once set, it never changes.</summary>
    public string? picker { get; set; }

    public bool IsDropping { get; private set; } = true;

    /// <summary>Seconds since the item has landed, or since the player who has dropped it was close.</summary>
    public double RestingSeconds => Time.Real - _restStart;

    public void RestAgain() => _restStart = Time.Real;

    /// <summary>Animates the item while it falls, or while it waits on the ground.</summary>
    public void Rest()
    {
        var fallen = (float)(Time.Real - _fallStart) / _fallSeconds;
        if (fallen < 1)
        {
            _node.Position = Vector3.Lerp(from, position, fallen * fallen);
            return;
        }
        if (IsDropping)
            Land();
        _node.Position = position + new Vector3(0, MathF.Sin((float)Time.Real) * BobHeight, 0);
        _node.Rotate(new Vector3(0, TurnPerSecond * Time.Delta, 0));
    }

    /// <summary>Moves the item towards the player who gets it.</summary>
    /// <returns>Whether the item has arrived.</returns>
    public bool FlyTo(PlayerBase player) => _flight.Advance(_node, player);

    public void Remove()
    {
        VEPool<VERenderer>.instance.Release(_renderer);
        _renderer = null;
        _node.GameObject.Destroy();
    }

    private void Land()
    {
        IsDropping = false;
        if (_renderer != null)
            return;
        for (var i = _node.ChildCount - 1; i >= 0; i--)
            _node.Children[i].GameObject.Destroy();
        ShowItem();
    }

    private void ShowCrate()
    {
        VEPrefabs.SpawnInstance("WoodBox")?.Transform.NormalizeToParent(_node);
        VEPrefabs.SpawnInstance("Parachute")?.Transform.NormalizeToParent(_node);
        if (_node.ChildCount < 2)
            return;
        _node.Children[0].LocalScale = new Vector3(CrateScale);
        _node.Children[1].LocalPosition = new Vector3(0, -0.5f, 0);
    }

    private void ShowItem() =>
        _renderer = item_inventory.item.CreateCenteredRenderer(_node, item_inventory.item is ItemArmor ? ArmorScale : ItemScale);
}
