namespace Quorvanel;

/// <summary>
/// The hands at a first-person gun, with the player's skin. They play the motion of drawing the gun each time the player takes
/// it, and their forearms follow them.
/// </summary>
internal sealed class GunHands : VEComponent, IAfterUpdate
{
    private readonly Material _skin = ItemSkinsManager.SkinMaterial;
    private (Transform Node, Vector3? Elbow)[] _parts = [];

    /// <param name="parts">The nodes of the hands, and those of the forearms with the positions of their elbows.</param>
    public void Bind((Transform Node, Vector3? Elbow)[] parts)
    {
        _parts = parts;
        foreach (var (node, _) in parts)
            node.GameObject.GetComponent<MeshRenderer>()!.Material = _skin;
        OnEnable();
    }

    public void AfterUpdate()
    {
        foreach (var (node, elbow) in _parts)
        {
            if (elbow is { } place)
                node.Rotation = Rotation.Look(Transform.ToWorld(place) - node.Position, Transform.Up);
        }
    }

    protected override void OnEnable()
    {
        if (_parts.Length == 0)
            return;
        GameObject.GetComponent<Animator>()!.Rewind();
        AfterUpdate();
        _skin.Texture = LocalPlayerFpvController.FindArmSkin()?.skin;
        // The texture coordinates are for square skins. Those with half the height have the same arm at their lower edge.
        var isHalf = _skin.Texture is { } skin && skin.Height < skin.Width;
        _skin.TextureScale = isHalf ? new Vector2(1, 2) : Vector2.One;
        _skin.TextureOffset = isHalf ? new Vector2(0, -1) : Vector2.Zero;
    }
}
