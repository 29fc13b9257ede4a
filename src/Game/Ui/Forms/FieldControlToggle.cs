namespace Quorvanel;

/// <summary>A switch in a form, which may open further controls below its row.</summary>
public sealed class FieldControlToggle : FieldControl
{
    private const float WidthPerHeight = 2.3859649f;

    private Sprite _toggle = null!;

    /// <summary>The controls that are shown below the row in one state of the switch.</summary>
    public FieldControlToggleOperations? panelOperations { get; private set; }

    public override int totalHeight => base.totalHeight + (panelOperations is { active: true } ? panelOperations.height : 0);

    private FieldMetaToggle Field => (FieldMetaToggle)fieldMeta!;

    protected override void InitVEComponent()
    {
        base.InitVEComponent();
        var width = _rect.Height * WidthPerHeight;
        _toggle = widget.CreateSimpleSprite(_depth++, "Radio1Off");
        _toggle.SetWidgetRect(_rect with { X = _rect.Right - width, Width = width });
        _toggle.AttackCollider().Clicked += Switch;
    }

    /// <param name="height">The height of the controls below the row.</param>
    /// <param name="shownWhenTrue">Whether the controls are shown while the switch is on, or while it is off.</param>
    public void SetFieldMeta<T>(FieldMetaToggle meta, int height, bool shownWhenTrue)
        where T : FieldControlToggleOperations, new()
    {
        panelOperations = widget.CreateWidget<T>(_depth++, widget.ShrinkBottom(20, 20, -height, 0));
        panelOperations.shownWhenTrue = shownWhenTrue;
        panelOperations.height = height;
        SetFieldMeta(meta);
    }

    public override void RefreshAppearance()
    {
        _toggle.SpriteName = Field.Value ? "Radio1On" : "Radio1Off";
        if (panelOperations != null)
        {
            panelOperations.active = Field.Value == panelOperations.shownWhenTrue;
            if (panelOperations.active)
                panelOperations.OnActive();
        }
        base.RefreshAppearance();
    }

    private void Switch()
    {
        VEAudioPlayer.instance?.PlayUISound(UI_Effect.Click);
        Field.Value = !Field.Value;
        Field.onToggleStatusChanged?.Invoke(Field.Value);
        RefreshAppearance();
        if (panelOperations != null)
            GameObject.GetComponentInParents<PanelConfigurations>()?.ResortFields();
    }
}
