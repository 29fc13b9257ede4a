namespace Quorvanel;

/// <summary>Sits on a first-person gun. Each time that it is taken in hand, it is drawn, by hands in the player's skin.</summary>
internal sealed class GunHands : VEComponent
{
    private readonly Material _skin = ItemSkinsManager.SkinMaterial;

    public override void InitVEComponent()
    {
        base.InitVEComponent();
        foreach (var hand in (ReadOnlySpan<string>)[GunFpvPart.RightHand, GunFpvPart.LeftHand])
            Transform.FindBelow(hand)?.GameObject.GetComponent<MeshRenderer>()?.Material = _skin;
        OnEnable();
    }

    protected override void OnEnable()
    {
        if (GameObject.GetComponent<Animator>() is not { } animator)
            return;
        animator.Rewind();
        _skin.Texture = ItemSkinsManager.GetLocalSkin(ItemSkin.PlayerKind)?.skin;
        // The hands are painted like a skin as high as it is wide. One half as high has the same arm at its lower edge.
        var isHalf = _skin.Texture is { } skin && skin.Height < skin.Width;
        _skin.TextureScale = isHalf ? new Vector2(1, 2) : Vector2.One;
        _skin.TextureOffset = isHalf ? new Vector2(0, -1) : Vector2.Zero;
    }
}
