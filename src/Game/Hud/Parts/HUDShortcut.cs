/*
 * Builds a hotbar cell from stacked widgets and switches them on or off to show its content.
 * InitVEComponent has to run first, because the other members use the widgets it creates. After
 * that, SetSprite or SetItem picks the icon, and SetAmount can add a count.
 */
namespace Quorvanel;

/// <summary>A cell of the hotbar: an icon, a count, and a frame while it is chosen.</summary>
public sealed class HUDShortcut : VEComponent
{
    private const float IconSize = 0.64f * HUDShortcuts.Dimension;

    public Action<HUDShortcut>? OnClicked;

    private Sprite _sprite = null!, _highlight = null!;
    private Picture _texture = null!;
    private Label _label = null!;

    public bool IsHighlight
    {
        get => _highlight.GetActive();
        set => _highlight.SetActive(value);
    }

    public override void InitVEComponent()
    {
        base.InitVEComponent();
        var root = GameObject.GetComponent<Widget>()!;
        // The layers take root.Depth + 1 to + 5, and HUDShortcuts puts its key hint at + 6, so one
        // more layer here would share that depth.
        var depth = root.Depth + 1;
        root.CreateSlicedSprite(depth++, "Panel5", root.FullRect());
        _sprite = root.CreateSimpleSprite(depth++, "Panel1");
        _texture = root.CreateTexture(depth++, root.ShrinkRect(12));
        _label = root.CreateLabel(Font_Style.Regular, depth++, 24, root.ShrinkBottom(0, 8, 2, 32), Font_Alignment.Right);
        _label.WithOutline();
        _highlight = root.CreateSlicedSprite(depth, "Panel23", root.FullRect());
        root.AttackCollider().Clicked += () => OnClicked?.Invoke(this);
        CleanVEComponent();
    }

    public override void CleanVEComponent()
    {
        IsHighlight = false;
        // The handler is dropped too, so it has to be assigned again after each clean.
        OnClicked = null;
        SetBlank();
    }

    public void SetBlank()
    {
        _sprite.SetActive(false);
        _texture.SetActive(false);
        _label.SetActive(false);
    }

    public void SetSprite(string sprite_name)
    {
        SetBlank();
        _sprite.SpriteName = sprite_name;
        _sprite.ResizeSimpleSprite(IconSize);
        _sprite.SetActive(true);
    }

    public void SetItem(VEItem item)
    {
        SetBlank();
        _texture.ShowIcon(item, IconSize);
        _texture.SetActive(true);
    }

    /// <summary>
    /// Call this after SetSprite or SetItem, since both hide the count. Zero is still shown, in
    /// red.
    /// </summary>
    public void SetAmount(int count)
    {
        _label.Text = $"{count}";
        _label.Color = count > 0 ? VEColors.green : VEColors.red;
        _label.SetActive(true);
    }
}
