namespace Quorvanel;

public enum CrosshairCategory
{
    None,
    Simple,

    /// <summary>Four lines that move apart as the spread of a gun grows.</summary>
    Dynamic,

    /// <summary>A telescopic sight, with the screen dark around it.</summary>
    Scope,
}

/// <summary>The crosshair in the middle of the screen. It is visible in the first person only.</summary>
public sealed class HUDCrosshair : HUDBase
{
    private const int CrossSize = 24, ArmGap = 10, ScopeSize = 590, ScopeOverlap = 4;

    private static readonly Vector3[] _armDirections = [-Vector3.UnitX, Vector3.UnitX, Vector3.UnitY, -Vector3.UnitY];

    private CrosshairCategory _category;
    private Sprite _simpleCross = null!, _scope = null!;
    private Sprite[] _arms = [];

    public CrosshairCategory category
    {
        get => _category;
        set
        {
            if (_category == value)
                return;
            _category = value;
            ShowCategory();
        }
    }

    /// <summary>
    /// Sets the spread of a gun in units of the screen. Returns the maximum deviation of a shot as a share of the screen's
    /// height, which is 0 unless the crosshair is dynamic.
    /// </summary>
    public float accuracy
    {
        get => _category == CrosshairCategory.Dynamic ? field / 2 / VEConfiguration.ScreenHeightF : 0;
        set
        {
            field = value;
            if (_category != CrosshairCategory.Dynamic)
                return;
            for (var i = 0; i < _arms.Length; i++)
                _arms[i].Transform.LocalPosition = _armDirections[i] * (value / 2 + ArmGap);
        }
    }

    protected override void InitVEComponent()
    {
        base.InitVEComponent();
        _simpleCross = widget.CreateSimpleSprite(depth++, "HUDCross", CrossSize, CrossSize);
        _arms = [.. _armDirections.Select(CreateArm)];
        depth += 2;
        CreateScope();
        ShowCategory();
    }

    public override void OnPanelHUDUpdated() =>
        widget.Color = Color.White.WithAlpha(PlayersManager.localPlayer.Aov == AngleOfView.FirstPerson ? 1 : 0);

    private Sprite CreateArm(Vector3 direction)
    {
        var isLevel = direction.Y == 0;
        var shade = widget.CreateSimpleSprite(depth, "Scope0", direction * ArmGap);
        shade.SetSize(isLevel ? 20 : 14, isLevel ? 14 : 20);
        shade.CreateSimpleSprite(depth + 1, "Panel0").SetSize(isLevel ? 14 : 4, isLevel ? 4 : 14);
        return shade;
    }

    private void CreateScope()
    {
        _scope = widget.CreateSimpleSprite(depth++, "Scope1", ScopeSize, ScopeSize);
        var beside = (widget.widthF() - ScopeSize) / 2 + ScopeOverlap;
        var above = (widget.heightF() - ScopeSize) / 2 + ScopeOverlap;
        const int past = -ScopeOverlap;
        Rect[] covers =
        [
            widget.ShrinkLeft(past, beside, past, past), widget.ShrinkRight(beside, past, past, past),
            widget.ShrinkTop(past, past, above, past), widget.ShrinkBottom(past, past, past, above),
        ];
        foreach (var cover in covers)
            _scope.CreateSlicedSprite(depth++, "Panel1", cover);
    }

    private void ShowCategory()
    {
        _simpleCross.SetActive(_category == CrosshairCategory.Simple);
        foreach (var arm in _arms)
            arm.SetActive(_category == CrosshairCategory.Dynamic);
        _scope.SetActive(_category == CrosshairCategory.Scope);
    }
}
