namespace Quorvanel;

/// <summary>Shows what the player has agreed to. A player who withdraws the consent is logged out.</summary>
public sealed class PanelAgreements : PanelAccountDialog
{
    protected override void InitVEComponent()
    {
        base.InitVEComponent();
        ResizeBodyDimension(DialogWidth, 318, "user_agre");

        var text = CreateRow(80, 300);
        text.CreateSlicedSprite(_depth++, "PanelDarkPlane", text.FullRect());
        CreateParagraph(text, "agre", 24, text.ShrinkRect(BORDER_GAP));
        CreateConsentRow(310, toggled: null);

        CreateBackButton(LeftHalf, Close);
        CreateTextButton(_rootBtns, RightHalf, "cancel_consent", 28, "PanelRed", "PanelRedPressed")
            .AddClick(UI_Effect.Click, () => Run(PanelPopupBasic.DoLogoutWithBackup()));
    }
}
