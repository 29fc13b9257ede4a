/*
 * Sends a stone from a pool across the window every 0.8 seconds. Stones move by themselves and
 * become inactive when shot or gone, which makes them free for Update to use again. A shot stone
 * reports to OnDestroyStone, which counts down the label and ends the game; one that drifts away
 * costs nothing.
 */
namespace Quorvanel;

/// <summary>A mini-game: the player shoots ten of the stones that drift past.</summary>
public sealed class PanelAIMission6 : PanelAIMission, IUpdate
{
    private const int StonesToDestroy = 10;
    private const int FirstStones = 24, MoreStones = 4;
    private const float Pause = 0.8f;

    private readonly List<PanelAIMission6Stone> _stones = [];
    private Widget _body = null!;
    private Transform _window = null!;
    private Label _count = null!;
    private int _stonesDepth, _destroyed;
    private float _timeToNextStone;

    protected override void InitVEComponent() => SetDimension(500, 542);

    public void Update()
    {
        _timeToNextStone -= Time.Delta;
        if (_timeToNextStone > 0)
            return;
        _timeToNextStone = Pause;
        // Growing the pool when no stone is free guarantees that the search below finds one.
        if (_stones.TrueForAll(stone => stone.active))
            AddStones(MoreStones);
        _stones.Find(stone => !stone.active)!.PrepareForUse(_body.widthF(), _body.heightF());
    }

    /// <summary>Called when the player has shot a stone.</summary>
    public void OnDestroyStone()
    {
        PlaySound(UI_Effect.Choose);
        _count.Text = $"{StonesToDestroy - ++_destroyed}";
        if (_destroyed == StonesToDestroy)
            MissionComplete();
    }

    protected override void CreateMissionBody(Widget body)
    {
        _body = body;
        _window = body.CreateSubPanel(2, 2);
        // Stones added during play share this depth too, so the label, created later, stays in
        // front of them.
        _stonesDepth = _depth++;
        AddStones(FirstStones);
        _count = _window.CreateLabel(Font_Style.Bold, _depth++, 48, body.ShrinkTop(0, 0, 54, 0)).WithOutline();
        _count.Color = VEColors.yellow;
    }

    protected override void DoBeforeShown()
    {
        _stones.ForEach(stone => stone.active = false);
        _destroyed = 0;
        // With no time left, the first stone comes in the first Update.
        _timeToNextStone = 0;
        _count.Text = $"{StonesToDestroy}";
    }

    private void AddStones(int count)
    {
        for (var i = 0; i < count; i++)
        {
            var stone = _window.CreateChild<PanelAIMission6Stone>("Stone");
            stone.InitStone(_stonesDepth, OnDestroyStone);
            _stones.Add(stone);
        }
    }
}
