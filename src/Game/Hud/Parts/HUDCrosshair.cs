namespace Quorvanel;

/// <summary>The cross in the middle of the screen.</summary>
public sealed class HUDCrosshair : HUDBase
{
    private const int CrossSize = 24;

    private Sprite _simpleCross = null!;

    public bool IsShown
    {
        get => _simpleCross.GetActive();
        set => _simpleCross.SetActive(value);
    }

    public override void InitVEComponent()
    {
        base.InitVEComponent();
        _simpleCross = root.CreateSimpleSprite(depth++, "HUDCross", CrossSize, CrossSize);
    }
}
