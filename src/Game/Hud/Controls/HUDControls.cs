namespace Quorvanel;

/// <summary>
/// The touch pads and buttons that move the player, and their keys. The pointer is captured while nothing covers the HUD. The
/// controls are then invisible, until a finger touches the world or the player frees the pointer.
/// </summary>
public sealed class HUDControls : HUDBase, IPhysicsUpdate
{
    private const float HintSeconds = 3;

    private readonly Dictionary<ControlMeta, BaseControl> _controls = [];
    private bool _isTouched;

    /// <summary>Whether keys and mouse control the player, and not a screen, a popup or the chat.</summary>
    public bool HasControl { get; private set; }

    /// <summary>Whether the player has freed the pointer, to use it like a finger.</summary>
    public bool IsPointerFree
    {
        get;
        set
        {
            if (field && !value)
                Shortcuts.HideLabel();
            field = value;
            Window.Main.CapturesPointer = HasControl && !value;
        }
    }

    /// <summary>Whether the pads and buttons are visible.</summary>
    public bool AreShown => IsPointerFree || _isTouched;

    protected override void InitVEComponent()
    {
        base.InitVEComponent();
        ControlMetasManager.InitControlMetasManager();
        foreach (var meta in ControlMetasManager.Controls)
        {
            var place = meta.type.IsSubclassOf(typeof(BaseButton))
                ? widget.CreateTexture(depth + meta.depth, meta.defBoundary, meta.texture)
                : widget.CreateWidget(depth + meta.depth, meta.defBoundary);
            place.GameObject.Name = meta.id;
            var control = _controls[meta] = meta.AddTo(place.GameObject);
            control.InitData();
            control.active = false;
        }
    }

    /// <summary>Enables only the given controls. They are placed and started when the HUD is shown.</summary>
    public void ShowControls(IReadOnlyList<Type> types)
    {
        foreach (var (meta, control) in _controls)
            control.active = types.Contains(meta.type);
    }

    /// <summary>Enables or disables a control while the HUD is shown.</summary>
    public void SetButtonStatus(Type type, bool visible)
    {
        InputsManager.CleanInputs();
        foreach (var (meta, control) in _controls.Where(entry => entry.Key.type == type))
        {
            control.active = visible;
            Start(meta, control);
        }
    }

    public override void OnPanelHUDActivated()
    {
        InputsManager.CleanInputs();
        foreach (var (meta, control) in _controls)
            Start(meta, control);
        SetControl(true);
    }

    public override void OnPanelHUDDeActivated()
    {
        SetControl(false);
        InputsManager.CleanInputs();
    }

    public override void OnPanelHUDUpdated()
    {
        foreach (var control in _controls.Values)
            ShowOpacity(control);
    }

    public void PhysicsUpdate()
    {
        FollowCover();
        if (!HasControl || PlayersManager.activeLocalPlayer == null)
            return;
        // The key acts when it is released: at its press it might still become Alt+Enter or Alt+Tab.
        if (Input.WasReleased(Key.LeftAlt))
            TogglePointer();
        FollowDevice();
        foreach (var control in _controls.Values)
        {
            // The build button always reads its key. The button itself is disabled if the player builds by tapping.
            if (control.active || control is ButtonBuild)
                control.OnDummyInput();
        }
    }

    private void Start(ControlMeta meta, BaseControl control)
    {
        control.widget.SetWidgetRect(meta.Boundary);
        ShowOpacity(control);
        control.OnStart();
    }

    /// <summary>
    /// Shows or hides a control. Invisible ones ignore touches, except for the look pad, which is always invisible.
    /// </summary>
    private void ShowOpacity(BaseControl control)
    {
        var isVisible = control is TouchPadRotation || AreShown && !Hud.messages.NeedsRoom;
        control.widget.Color = Color.White.WithAlpha(isVisible ? VEPlayerData.Settings.Transparent : 0);
    }

    private void TogglePointer()
    {
        IsPointerFree = !IsPointerFree;
        if (IsPointerFree)
            Shortcuts.ShowLabel(VELocalization.Get("pointer_free"), HintSeconds);
    }

    private void FollowCover()
    {
        var top = Pointers.FindBox(Vector2.Zero)?.Widget;
        // A fade blocks all touches, but the player may already move while the screen clears.
        if (top != null && top.GameObject.Layer != VEConfiguration.LayerUIPanel7)
            SetControl(top.Panel == widget.Panel && !Hud.messages.IsTyping);
    }

    private void FollowDevice()
    {
        if (TouchPadRotation.instance.IsPressing || PlayersManager.localPlayer.ForceBuildOrDestroy)
            _isTouched = !IsPointerFree;
        else if (Input.Touches.Count == 0 && (Input.Presses.Count > 0 || Input.PointerMovement != Vector2.Zero))
            _isTouched = false;
    }

    private void SetControl(bool hasControl)
    {
        if (HasControl == hasControl)
            return;
        HasControl = hasControl;
        Window.Main.CapturesPointer = hasControl && !IsPointerFree;
        foreach (var control in _controls.Values)
            control.OnStop();
    }
}
