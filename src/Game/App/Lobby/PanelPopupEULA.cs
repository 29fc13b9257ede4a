namespace Quorvanel;

/// <summary>Shows the rules of playing with others, which the player has to accept each time.</summary>
public sealed class PanelPopupEULA : PanelPopup
{
    protected override void InitVEComponent()
    {
        base.InitVEComponent();
        ResizeBodyDimension(880, 380, "eula");
        var rules = _body.CreateLabel(Font_Style.Regular, _depth++, 26, _body.ShrinkRect(40, 40, 20, 86));
        rules.Color = VEColors.yellow;
        rules.MaxLines = 0;
        rules.Spacing = rules.Spacing with { Y = 6 };
        localizations.Add(rules, "eula_content");
        CreateBackButton(LeftHalf, Close);
        CreateConfirmButton(RightHalf, UI_Effect.Click, Accept);
    }

    private static void Accept() => PanelServers.Open(crafting: false);
}
