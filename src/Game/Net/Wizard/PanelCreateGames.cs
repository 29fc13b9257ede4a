namespace Quorvanel;

/// <summary>The first step of the wizard: the game of the room, or the game for which a map is built there.</summary>
public sealed class PanelCreateGames : PanelChoices<ClassMetaVisible, PanelCreateGamesCell>
{
    public static IEnumerable<ClassMetaVisible> Offered =>
        PanelServers.IsCrafting ? ClassesManager.CraftableClasses : ClassesManager.RoomGames;

    public override ClassMetaVisible? Chosen
    {
        get => PanelCreate.CREATE_GAME;
        set => PanelCreate.CREATE_GAME = value;
    }

    /// <inheritdoc cref="PanelScrollWrap.Scrolled"/>
    public float Scrolled
    {
        get => _wrap.Scrolled;
        set => _wrap.Scrolled = value;
    }

    public override void OnActive() => List([.. Offered]);

    protected override void OnChosen(ClassMetaVisible meta)
    {
        Chosen = meta;
        PanelCreate.CREATE_MAP = null;
        GameObject.GetComponentInParents<PanelCreate>()!.FollowChosenGame();
    }
}

public sealed class PanelCreateGamesCell : PanelChoicesCell<ClassMetaVisible>
{
    protected override void Fill(ClassMetaVisible meta)
    {
        _icon.Texture = meta.icon;
        _labelNameBold.Text = meta.GameName;
        _labelDescription.Text = meta.GameDescription;
    }
}
