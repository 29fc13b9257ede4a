namespace Quorvanel;

/// <summary>A kind of cart as an item, with a pool of its objects in the scene.</summary>
public sealed class ItemCart : VEItemPersistent
{
    /// <summary>The size of the models, which is larger than a cell to leave room for the player's arms.</summary>
    private const float ModelScale = 1.2f;

    /// <summary>The length in blocks of a sixteenth of a model.</summary>
    private const float ModelUnit = ModelScale / 16;

    private readonly CartKind _kind;
    private readonly List<CartController> _carts = [];

    public ItemCart(CartKind kind)
    {
        _kind = kind;
        price = kind.Price;
    }

    public string id => _kind.Id;
    public int stars => _kind.Stars;
    public string DisplayName => VELocalization.Get($"cart_{id}");
    public bool IsAvailable => IsFree || VEPlayerData.Items.IsCartPurchased(id);

    /// <summary>Takes an unused cart from the pool, and attaches it to the container if there is one.</summary>
    public CartController GetUnusedCart(Transform? container = null)
    {
        var cart = _carts.Find(cart => !cart.active && !cart.IsDestroyed) ?? CreateCart();
        cart.active = true;
        if (container != null)
            cart.parent = container;
        return cart;
    }

    /// <summary>Returns the carts of this kind with the given player to the pool.</summary>
    public void RemoteCartWithPlayer(PlayerBase player)
    {
        foreach (var cart in _carts.Where(cart => cart.Player == player))
            ItemCartsManager.RemoveCart(cart);
    }

    public override Action? ShowInPreview(Transform camera, Transform container)
    {
        var cart = GetUnusedCart(container);
        camera.LocalEuler = ItemPose.FromAbove;
        return () => ItemCartsManager.RemoveCart(cart);
    }

    private CartController CreateCart()
    {
        var cart = ItemCartsManager.container.CreateChild<CartController>(id);
        AddPart(id, Vector3.Zero);
        cart.KindId = id;
        cart.Wheels = [.. _kind.Hubs.Select(hub => AddPart(_kind.WheelModel, hub * ModelUnit))];
        cart.WheelRadius = _kind.WheelSize / 2 * ModelUnit;
        cart.speed = _kind.Speed;
        cart.speed_min = _kind.SpeedMin;
        cart.speed_max = _kind.SpeedMax;
        cart.PlayerPosition = Vector3.UnitY * _kind.SeatHeight;
        _carts.Add(cart);
        return cart;

        Transform AddPart(string model, Vector3 place)
        {
            var part = cart.Transform.CreateChild(model, place);
            part.LocalScale = new Vector3(ModelScale);
            PrefabModel.BuildLikeFigure(part.GameObject, CartKind.ModelPack);
            return part;
        }
    }
}
