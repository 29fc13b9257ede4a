namespace Quorvanel;

/// <summary>A dialog with a question, whose callbacks for yes and no have to hide it.</summary>
public sealed class PanelPopupYesNoAction : PanelPopupInformation
{
    public Action? OnButtonNo;
    public Action? OnButtonYes;

    protected override void InitVEComponent()
    {
        base.InitVEComponent();
        CreateBackButton(LeftHalf, () => OnButtonNo?.Invoke());
        CreateConfirmButton(RightHalf, UI_Effect.Click, () => OnButtonYes?.Invoke());
    }

    protected internal override void ClearCallbacks() => OnButtonNo = OnButtonYes = null;
}
