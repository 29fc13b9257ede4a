/*
 * Fills the tank in Update for as long as IsPressing is set by the touch events of the button.
 * Letting go only pauses the filling; the level stays until DoBeforeShown empties the tank.
 */
namespace Quorvanel;

/// <summary>A mini-game: the player holds a button until a tank is full.</summary>
public sealed class PanelAIMission2 : PanelAIMission, IUpdate
{
    private const float FillPerSecond = 0.16f;

    private Sprite _tank = null!, _hose = null!, _button = null!;

    /// <summary>
    /// The setter also recolours the hose and darkens the button, so it may only be used once
    /// CreateMissionBody has created both.
    /// </summary>
    private bool IsPressing
    {
        get;
        set
        {
            field = value;
            _hose.SpriteName = value ? "gas_inner" : "gas_inner_gray";
            _button.Light = value ? -0.25f : 0;
        }
    }

    protected override void InitVEComponent() => SetDimension(500, 500);

    public void Update()
    {
        if (!IsPressing)
            return;
        // At 0.16 per second, an empty tank takes 1 / 0.16 = 6.25 seconds of pressing.
        _tank.Fill += FillPerSecond * Time.Delta;
        if (_tank.Fill < 1)
            return;
        // Pressing ends here without waiting for the release, so that Update does not go on to
        // complete the mission again.
        IsPressing = false;
        MissionComplete();
    }

    protected override void CreateMissionBody(Widget body)
    {
        _hose = body.CreateSimpleSprite(_depth++, "gas_inner_gray", new Vector3(20, -128, 0));
        _hose.SetSize(10, 148);
        // The turn by 90 degrees makes the 10 by 148 sprite lie horizontally.
        _hose.Transform.LocalEuler = new Vector3(0, 0, 90);

        var container = body.CreateSimpleSprite(_depth++, "gas_container", new Vector3(-108, 0, 0));
        container.SetSize(134, 308);
        _tank = container.CreateSimpleSprite(_depth++, "gas_inner", Vector3.Zero);
        _tank.SetSize(118, 236);
        _tank.Shape = SpriteShape.Filled;
        _tank.FillFrom = FillFrom.Bottom;

        _button = body.CreateSimpleSprite(_depth++, "BtnGas", new Vector3(138, -84, 0));
        _button.SetSize(92, 124);
        var touch = _button.AttackCollider();
        touch.Pressed += _ => IsPressing = true;
        touch.Released += _ => IsPressing = false;
    }

    protected override void DoBeforeShown()
    {
        IsPressing = false;
        _tank.Fill = 0;
    }
}
