namespace Quorvanel;

/// <summary>Chooses something for the back of a biped, which has room for one thing only.</summary>
/// <param name="kind">The kind whose skins are listed.</param>
/// <param name="thing">What it is called in the keys of its texts.</param>
public abstract class PanelProfileTabBack(string kind, string thing) : PanelProfileTabMobs
{
    private PanelProfileTabToggle _panelToggle = null!;

    protected override float PreviewTurn => FromBehind;

    /// <summary>Switching it on switches off what else could be on the back.</summary>
    protected abstract bool IsWorn { get; set; }

    public override void InitVEComponent()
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
