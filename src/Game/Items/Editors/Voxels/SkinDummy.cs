namespace Quorvanel;

/// <summary>The head or the body of the player's figure, for building a helmet or a cape around it.</summary>
public sealed class SkinDummy : VEComponent
{
    /// <summary>The distance between the skin's first and outer layer, as a share of the width.</summary>
    private const float Inset = 1f / 18;

    /// <summary>The width of the skin that positions refer to, whatever its resolution.</summary>
    private const int SkinWidth = 64;

    private readonly Material _material = ItemSkinsManager.SkinMaterial;

    /// <param name="box">The box that the outer layer fills. Its front is at +z.</param>
    /// <param name="size">The size of the part in skin pixels.</param>
    /// <param name="net">The position of the part's texture in the skin, from the upper left corner.</param>
    /// <param name="outerNet">The position of the outer layer's texture, which skins in the old format may not have.</param>
    public void Show(Bounds box, Vector3i size, Vector2i net, Vector2i outerNet)
    {
        CleanVEComponent();
        var skin = _material.Texture = ItemSkinsManager.GetLocalSkin(ItemSkin.PlayerKind)!.skin;
        var skinHeight = skin.Width == skin.Height ? SkinWidth : SkinWidth / 2;
        localPosition = box.Center;
        localEuler = new Vector3(0, 180, 0);
        AddLayer(box.Size / 2 - new Vector3(box.Size.X * Inset), net);
        if (outerNet.y < skinHeight)
            AddLayer(box.Size / 2, outerNet);
        active = true;

        void AddLayer(Vector3 half, Vector2i corner)
        {
            var (width, height) = (2 * (size.x + size.z), size.y + size.z);
            var layer = CreateChild<VERenderer>("Layer");
            layer.sharedMaterial = _material;
            layer.mesh = VEBoxBuilder.Instance.BuildSkinBox(
                -half, half, new Rect(corner.x, skinHeight - corner.y - height, width, height), size.x, size.y, size.z,
                SkinWidth, skinHeight, doubleFace: false, mirror: false);
        }
    }

    public override void CleanVEComponent()
    {
        foreach (var layer in Transform.Children.ToArray())
            layer.GameObject.Destroy();
    }
}
