namespace Quorvanel;

/// <summary>
/// The list of players in the impostor game, with the colours of living players and a skull for the others. Roles stay secret.
/// </summary>
public sealed class PanelPlayersZivuvIdaziviri : PanelPlayers<PanelPlayersCellZivuvIdaziviri>;

public sealed class PanelPlayersCellZivuvIdaziviri : PanelPlayersCell
{
    /// <summary>The brightness below which a colour needs a light outline on the dark box.</summary>
    private const float DarkBrightness = 0.35f;

    private Sprite _icon_dead = null!;
    private Label _label_team = null!;

    protected override int ExtraWidth => PanelBase.BUTTON_WIDTH;

    protected override void InitVEComponent()
    {
        base.InitVEComponent();
        var box = CreateStatusBox();
        _icon_dead = box.CreateSimpleSprite(_depth++, "IconSkull", 52, 56);
        _label_team = box.CreateLabel(Font_Style.Regular, _depth++, 26, box.ShrinkRect(8)).WithOutline();
    }

    protected override void ShowStatus(PlayerBase player)
    {
        var isLiving = ZivuvIdaziviriLogic.IsLiving(player);
        _icon_dead.SetActive(!isLiving);
        _label_team.SetActive(isLiving);
        if (isLiving)
            ShowColor(player.teamId - 1);
    }

    private void ShowColor(int index)
    {
        var color = VEColors.presets[index];
        _label_team.Text = VEColors.GetPresetTitle(index);
        var brightness = 0.3f * color.R + 0.6f * color.G + 0.1f * color.B;
        _label_team.EffectColor = brightness < DarkBrightness ? VEColors.white : VEColors.black;
    }
}
