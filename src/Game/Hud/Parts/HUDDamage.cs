namespace Quorvanel;

/// <summary>Shows each hit that the player takes, by a red flash and an arrow to the attacker.</summary>
public sealed class HUDDamage : HUDBase
{
    /// <summary>The loss of opacity in a second.</summary>
    public const float splashFadeSpeed = 2, indicatorFadeSpeed = 1.2f;

    private IndicatorPool<HUDDamageIndicator> _indicators = null!;
    private Sprite _damageSplash = null!;

    protected override void InitVEComponent()
    {
        base.InitVEComponent();
        _indicators = new IndicatorPool<HUDDamageIndicator>(widget, depth++, "DamageArrow", scale: 1.6f);
        _damageSplash = widget.CreateSimpleSprite(depth++, "DamageSplash");
        _damageSplash.SetSize(widget.Width, widget.Height);
        _damageSplash.SetActive(false);
    }

    public override void OnPanelHUDActivated()
    {
        _indicators.ReleaseAll();
        _damageSplash.SetActive(false);
    }

    public override void OnPanelHUDUpdated()
    {
        if (_damageSplash.GetActive())
        {
            _damageSplash.Color = Color.White.WithAlpha(_damageSplash.Color.A - Time.Delta * splashFadeSpeed);
            _damageSplash.SetActive(_damageSplash.Color.A > 0);
        }
        foreach (var indicator in _indicators.All)
        {
            if (indicator.active)
                indicator.UpdateIndicator();
        }
    }

    /// <param name="attackPosition">The position of the attacker, or null if there was none.</param>
    public void ShowDamage(Vector3? attackPosition = null)
    {
        _damageSplash.Color = Color.White;
        _damageSplash.SetActive(true);
        if (attackPosition is not { } source)
            return;
        var indicator = _indicators.Take();
        indicator.attackPosition = source;
        indicator.Sprite.Color = Color.White;
        indicator.UpdateIndicator();
    }
}

/// <summary>An arrow beside the crosshair that points to an attacker and fades.</summary>
public sealed class HUDDamageIndicator : HUDIndicator
{
    private const float Radius = 150;

    public Vector3 attackPosition;

    public void UpdateIndicator()
    {
        Sprite.Color = Color.White.WithAlpha(Sprite.Color.A - Time.Delta * HUDDamage.indicatorFadeSpeed);
        localPosition = new Vector3(PointAlong(WayTo(attackPosition)) * Radius, 0);
        active = Sprite.Color.A > 0;
    }
}
