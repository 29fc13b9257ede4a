namespace Quorvanel;

/// <content>Shows each kind of item in a cell.</content>
public sealed partial class PanelCell : IUpdate
{
    private const int NameStripHeight = 50, StarSize = 20, StarStep = 25;

    private ItemTailSingleUpdater? _itemTailUpdater;

    /// <summary>The item that the cell shows, or null if it shows a button.</summary>
    public VEItem? item { get; private set; }

    public ItemSkin? itemSkin => item as ItemSkin;
    public ItemBlock? itemBlock => item as ItemBlock;
    public ItemPainting? itemPainting => item as ItemPainting;
    public ItemTail? itemTail => item as ItemTail;
    public ItemGun? itemGun => item as ItemGun;
    public ItemCart? itemCart => item as ItemCart;

    /// <summary>Plays the animated icon of a tail; called each frame.</summary>
    public void Update()
    {
        if (_itemTailUpdater?.UpdatePreviewAnimation() == true)
            _itemTexture.Uv = _itemTailUpdater.uvRect;
    }

    /// <param name="showAmount">Whether the cell shows how many disguises of the block the player has.</param>
    public void SetItemBlock(ItemBlock itemBlock, bool showAmount = false)
    {
        SetItem(itemBlock, 0.72f);
        GameObject.Name = itemBlock.block.name;
        if (showAmount)
            SetCount(itemBlock.Count);
    }

    /// <summary>Shows an item by a sprite, for items without a texture of their own.</summary>
    public void SetItemSprite(VEItem shown, string sprite)
    {
        item = shown;
        SetSprite(sprite);
    }

    /// <summary>Shows how many of the item the player has.</summary>
    public void SetCount(int count) => SetAmount(count > 0 ? $"[55FF55]{count}[-]" : "[FF5555]0[-]");

    public void SetItemSkin(ItemSkin itemSkin) => SetItem(itemSkin, itemSkin.mob == ItemSkin.PlayerKind ? 1 : 0.76f);

    /// <summary>Shows a creature with the skin that the player has chosen for it.</summary>
    public void SetItemMob(ItemMob itemMob)
    {
        SetItemSkin(ItemSkinsManager.GetLocalSkin(itemMob.mobName)!);
        _isLocked = !itemMob.IsAvailable;
    }

    public void SetItemHuman(ItemHuman itemHuman)
    {
        SetItem(itemHuman, 0.8f);
        _isLocked = !itemHuman.IsAvailable;
    }

    public void SetItemPet(ItemPetAnimator itemPet)
    {
        SetItem(itemPet, 0.8f);
        _isLocked = !itemPet.IsAvailable;
    }

    public void SetItemWeapon(ItemWeapon itemWeapon)
    {
        SetItem(itemWeapon, 0.8f);
        _isLocked = !itemWeapon.IsAvailable;
        if (itemWeapon is { IsAvailable: true, packageSize: > 1 })
            SetCount(itemWeapon.Count);
    }

    public void SetItemArmor(ItemArmor itemArmor, float scale = 0.8f)
    {
        SetItem(itemArmor, scale);
        _isLocked = !itemArmor.IsAvailable;
    }

    /// <summary>Shows a cape or a body that the player has built.</summary>
    public void SetItemCrafted<T>(T crafted) where T : VEItem, IOwnCraftedItem
    {
        SetItem(crafted, 0.8f);
        _isLocked = !crafted.IsAvailable;
    }

    public void SetItemTail(ItemTail itemTail)
    {
        SetItem(itemTail, 0.64f);
        var side = Math.Max(_itemTexture.Width, _itemTexture.Height);
        _itemTexture.SetSize(side, side);
        if (itemTail is not ItemTailSingle single)
            return;
        _itemTexture.Color = single.color;
        _itemTailUpdater = new ItemTailSingleUpdater(single);
    }

    public void SetItemGun(ItemGun itemGun) =>
        SetCard(itemGun, itemGun.DisplayName, (int)itemGun.quality + 1, itemGun.IsAvailable);

    public void SetItemCart(ItemCart itemCart) => SetCard(itemCart, itemCart.DisplayName, itemCart.stars, itemCart.IsAvailable);

    /// <summary>Shows a painting. All paintings have the same scale, at which the largest fill the cell.</summary>
    public void SetItemPainting(ItemPainting itemPainting)
    {
        SetItem(itemPainting, 1);
        _background.SetActive(true);
        var block = (_foreground.Width - 6) / 4f;
        var meta = itemPainting.itemPaintingMeta;
        _itemTexture.SetDimensions(block * meta.blockWidth, block * meta.blockHeight);
    }

    private void SetItem(VEItem shown, float scale, float delta = 0)
    {
        item = shown;
        _itemTailUpdater = null;
        _itemQuality.SetActive(false);
        SetTexture(shown.icon, shown.uvRect, scale, delta);
    }

    private void SetCard(VEItem shown, string name, int stars, bool isAvailable)
    {
        // Wide icons, such as those of guns, fill the width of the card instead of the height above the name.
        var isWide = shown.uvRect.Width * shown.icon?.Width > 1.5f * shown.uvRect.Height * shown.icon?.Height;
        SetItem(shown, isWide ? 0.95f : 0.8f, isWide ? 0 : NameStripHeight);
        _itemTexture.Transform.LocalPosition = new Vector3(0, 15, 0);
        _foreground.SetActive(false);

        var card = _backgroundWithNameRanking;
        var corner = new Vector3(card.widthF() / 2, card.heightF() / 2, 0);
        card.SetActive(true);
        _name.SetWidgetRect(card.ShrinkBottom(6, 6, 2, NameStripHeight));
        _name.Text = name;
        foreach (var (place, star) in _stars.Index())
        {
            star.SpriteName = place < stars ? "IconStar" : "IconStarGray";
            star.SetSize(StarSize, StarSize);
            star.Transform.LocalPosition = corner - new Vector3(StarSize + place * StarStep, StarSize, 0);
        }
        _locked.Transform.LocalPosition = new Vector3(corner.X - 1, NameStripHeight - 1 - corner.Y, 0);
        _isLocked = !isAvailable;
    }
}
