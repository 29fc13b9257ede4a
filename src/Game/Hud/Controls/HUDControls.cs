namespace Quorvanel;

/// <summary>
/// The pads and buttons that move the player, and their keys. It holds the pointer for as long as nothing covers the HUD;
/// the controls are then not seen, until a finger touches the world or the player frees the pointer.
/// </summary>
public sealed class HUDControls : HUDBase, IPhysicsUpdate
{
    private const float HintSeconds = 3;

    private readonly Dictionary<ControlMeta, BaseControl> _controls = [];
    private bool _isTouched;

    /// <summary>Whether keys and mouse belong to the game, and not to a screen, a popup or the chat.</summary>
    public bool HasControl { get; private set; }

    /// <summary>Whether the player has taken the pointer out of the game, to use it as a finger.</summary>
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

    /// <summary>Whether the pads and buttons are seen.</summary>
    public bool AreShown => IsPointerFree || _isTouched;

    public override void InitVEComponent()
    {
        base.InitVEComponent();
        ControlMetasManager.InitControlMetasManager();
        foreach (var meta in ControlMetasManager.Controls)
        {
            var widget = meta.type.IsSubclassOf(typeof(BaseButton))
                ? root.CreateTexture(depth + meta.depth, meta.defBoundary, meta.texture)
                : root.CreateWidget(depth + meta.depth, meta.defBoundary);
            widget.GameObject.Name = meta.id;
            var control = _controls[meta] = meta.AddTo(widget.GameObject);
            control.InitData();
            control.active = false;
        }
    }

    /// <summary>Switches on these controls only. They are placed and started when the HUD is shown.</summary>
    public void ShowControls(IReadOnlyList<Type> types)
    {
        foreach (var (meta, control) in _controls)
            control.active = types.Contains(meta.type);
    }

    /// <summary>Switches one control while the HUD is shown.</summary>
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
        // At its press nobody knows yet whether it will become Alt+Enter or Alt+Tab.
        if (Input.WasReleased(Key.LeftAlt))
            TogglePointer();
        FollowDevice();
        foreach (var control in _controls.Values)
        {
            // A layout has no build button where a finger builds by tapping, but keys and mouse need one.
            if (control.active || control is ButtonBuild)
                control.OnDummyInput();
        }
    }

    private void Start(ControlMeta meta, BaseControl control)
    {
        control.Widget.SetWidgetRect(meta.Boundary);
        ShowOpacity(control);
        control.OnStart();
    }

    /// <summary>What is fully transparent takes no touch; the look pad, which shows nothing, always does.</summary>
    private void ShowOpacity(BaseControl control)
    {
        var isThere = control is TouchPadRotation || AreShown && !Hud.messages.NeedsRoom;
        control.Widget.Color = Color.White.WithAlpha(isThere ? VEPlayerData.Settings.Transparent : 0);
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
        // A fade takes all touches, but one may play while it clears.
        if (top != null && top.GameObject.Layer != VEConfiguration.LayerUIPanel7)
            SetControl(top.Panel == root.Panel && !Hud.messages.IsTyping);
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
