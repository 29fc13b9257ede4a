namespace Quorvanel;

/// <summary>
/// Lets the player choose a game to make a map for. The panel's parameter is the id of the game that is selected first.
/// </summary>
public sealed class PanelPopupGames : PanelPopup
{
    public Action<ClassMetaVisible?>? OnGameConfirmed;

    private PanelPopupGamesList _list = null!;

    protected override void InitVEComponent()
    {
        base.InitVEComponent();
        ResizeBodyDimension(860, 520, "choose_game");
        _list = _body.CreateWidget<PanelPopupGamesList>(_depth++, _body.ShrinkRect(24, 24, 14, 80));
        CreateBackButton(LeftHalf, Close);
        CreateConfirmButton(RightHalf, UI_Effect.Click, Confirm);
    }

    protected override void DoBeforeShown()
    {
        var wanted = parameters is [var id, ..] ? id : GameIds.Home;
        parameters = null;
        _list.Chosen = ClassesManager.CraftableClasses.FirstOrDefault(meta => meta.id == wanted);
        _list.OnActive();
    }

    private void Confirm()
    {
        OnGameConfirmed?.Invoke(_list.Chosen);
        Close();
    }
}

internal sealed class PanelPopupGamesList : PanelChoices<ClassMetaVisible, PanelCreateGamesCell>
{
    public override ClassMetaVisible? Chosen { get; set; }

    public override void OnActive() => List([.. ClassesManager.CraftableClasses]);
}
