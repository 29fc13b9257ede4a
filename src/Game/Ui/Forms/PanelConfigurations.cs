namespace Quorvanel;

/// <summary>
/// A form that scrolls, built from descriptions of its fields: call <see cref="PrepareForUse"/>, then <see cref="CreateField"/>
/// for each field from top to bottom, then <see cref="ResetConfigurations"/>. Rows are pooled.
/// </summary>
public sealed class PanelConfigurations : VEComponent
{
    private const int CellHeight = 72;

    // Rows never cover each other, so they share their depths.
    private const int RowDepth = 1;

    private readonly List<FieldControl> _controls = [];
    private readonly List<FieldControl> _controlsUsed = [];
    private Sprite _background = null!;
    private ScrollView _view = null!;
    private Widget _container = null!;
    private TouchBox _collider = null!;

    protected override void InitVEComponent()
    {
        _background = widget.CreateSlicedSprite(widget.Depth + 1, "Panel3A", widget.FullRect());
        _background.SetActive(false);
        var view = widget.CreateScrollView();
        _view = view.GameObject.GetComponent<ScrollView>()!;
        _container = view.CreateScrollViewItem(widget.FullRect());
        _collider = _container.GameObject.GetComponent<TouchBox>()!;
    }

    /// <param name="name">The name of a sprite, or an empty text for no background.</param>
    public void SetBackground(string name)
    {
        _background.SpriteName = name;
        _background.SetActive(name != "");
    }

    /// <summary>Removes all fields.</summary>
    public void PrepareForUse()
    {
        foreach (var control in _controls)
        {
            control.active = false;
            control.CleanVEComponent();
        }
        _controlsUsed.Clear();
    }

    /// <summary>Adds a field below the others.</summary>
    public FieldControl CreateField(FieldMeta meta)
    {
        FieldControl control = meta switch
        {
            FieldMetaInput => GetUnusedField<FieldControlInput>(),
            FieldMetaSlider => GetUnusedField<FieldControlSlider>(),
            FieldMetaToggle => GetUnusedField<FieldControlToggle>(),
            FieldMetaDropdown => GetUnusedField<FieldControlDropdown>(),
            FieldMetaRadio => GetUnusedField<FieldControlRadio>(),
            _ => throw new ArgumentException($"There is no control for a {meta.GetType().Name}."),
        };
        control.SetFieldMeta(meta);
        _controlsUsed.Add(control);
        return control;
    }

    /// <summary>Adds a switch that opens further controls below its row. It may be called only once for each switch.</summary>
    public FieldControlToggle CreateFieldToggle<T>(FieldMetaToggle meta, int height, bool shownWhenTrue)
        where T : FieldControlToggleOperations, new()
    {
        var control = GetUnusedField<FieldControlToggle>();
        control.SetFieldMeta<T>(meta, height, shownWhenTrue);
        _controlsUsed.Add(control);
        return control;
    }

    public void SwitchFieldVisible(string id, bool visible)
    {
        var control = _controlsUsed.Find(control => control.fieldMeta!.field_id == id && control.active != visible);
        if (control == null)
            return;
        control.active = visible;
        ResortFields();
    }

    /// <summary>Shows the stored values of all fields, scrolled to the top.</summary>
    public void ResetConfigurations() => Reset(field => field.LoadValue());

    public void ResetConfigurationsToDefaultValue() => Reset(field => field.ResetValue());

    /// <summary>Shows all fields in the current language.</summary>
    public void RefreshAppearance() => _controlsUsed.ForEach(control => control.RefreshAppearance());

    /// <summary>Lays out the visible rows, one below the other.</summary>
    public void ResortFields()
    {
        var top = _container.heightF() / 2;
        var y = top;
        var last = _controlsUsed.FindLast(control => control.active);
        foreach (var control in _controlsUsed)
        {
            if (!control.active)
                continue;
            control.SepratorVisible = control != last;
            control.localPosition = new Vector3(0, y - CellHeight / 2, 0);
            y -= control.totalHeight;
        }
        _collider.Area = new Rect(-_container.widthF() / 2, y, _container.Width, top - y);
        _view.Content = (top, y);
    }

    private void Reset(Action<FieldMeta> reset)
    {
        foreach (var control in _controlsUsed)
        {
            reset(control.fieldMeta!);
            control.RefreshAppearance();
        }
        ResortFields();
        _view.ShowTop();
    }

    private T GetUnusedField<T>() where T : FieldControl, new()
    {
        var control = _controls.OfType<T>().FirstOrDefault(
            control => control.fieldMeta == null && control is not FieldControlToggle { panelOperations: not null });
        if (control == null)
        {
            control = _container.CreateWidget<T>(RowDepth, _container.ShrinkTop(0, 0, CellHeight, 0));
            _controls.Add(control);
        }
        control.active = true;
        return control;
    }
}
