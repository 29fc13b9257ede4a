namespace Quorvanel;

/// <summary>
/// A dialog with two options. Its parameters are the question and the two captions. Escape or a click beside the box chooses
/// neither.
/// </summary>
public sealed class PanelPopupOptions : PanelPopupInformation
{
    private Label _btnOption1 = null!;
    private Label _btnOption2 = null!;

    /// <summary>Callback that gets 0 for the left option, or 1 for the right one.</summary>
    public Action<int>? OnButtonOption;

    protected override void InitVEComponent()
    {
        base.InitVEComponent();
        _body.GameObject.AddComponent<TouchBox>();
        var outside = _bgMask.GameObject.AddComponent<Button>();
        outside.Shortcuts = [Key.Escape];
        outside.AddClick(UI_Effect.Close, Close);
        _btnOption1 = CreateOption(LeftHalf, 0);
        _btnOption2 = CreateOption(RightHalf, 1);
    }

    protected override void DoBeforeShown()
    {
        base.DoBeforeShown();
        if (parameters is [_, var first, var second, ..])
            (_btnOption1.Text, _btnOption2.Text) = (first, second);
    }

    protected internal override void ClearCallbacks() => OnButtonOption = null;

    private Label CreateOption(Rect rect, int option)
    {
        var button = _rootBtns.CreateButton(_depth, rect);
        _depth += 2;
        button.AddClick(UI_Effect.Close, () =>
        {
            Close();
            OnButtonOption?.Invoke(option);
        });
        return button.CreateButtonLabelRegular(32);
    }
}
