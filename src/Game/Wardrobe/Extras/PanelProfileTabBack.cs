namespace Quorvanel;

/// <summary>Chooses an item for the figure's back, which has room for only one.</summary>
/// <param name="kind">The kind whose skins are listed.</param>
/// <param name="thing">The item's name within localization keys.</param>
public abstract class PanelProfileTabBack(string kind, string thing) : PanelProfileTabMobs
{
    private PanelProfileTabToggle _panelToggle = null!;

    protected override float PreviewTurn => FromBehind;

    /// <summary>Whether the player wears the item. Setting it takes off any other item on the back.</summary>
    protected abstract bool IsWorn { get; set; }

    protected override void InitVEComponent()
    {
        base.InitVEComponent();
        _panelToggle = CreateToggle(thing, isOn => IsWorn = isOn);
    }

    public override void OnActive()
    {
        base.OnActive();
        if (!Outfit.Bare.HasBack)
        {
            TryOn(Outfit.Bare);
            ShowUnAvailable($"{thing}_error");
            return;
        }
        TryOn(PutOn(Outfit.Bare, VEPlayerData.GetMobSkin(kind)));
        _panelToggle.Show(IsWorn);
        ShowEditMobSkins(kind, canReturn: false);
    }

    protected abstract Outfit PutOn(Outfit figure, string skin);
}
