/*
 * Keeps no separate state: whether a switch is on is read from the name of its sprite.
 * DoBeforeShown sets them all to Off, and TurnOn wins the game once none is left in that state.
 */
namespace Quorvanel;

/// <summary>A mini-game: the player turns on seven switches.</summary>
public sealed class PanelAIMission3 : PanelAIMission
{
    private const string On = "BtnWin1", Off = "BtnWin2";

    private static readonly Vector2[] _places =
        [new(0, 142), new(-122, 72), new(0, 0), new(122, 72), new(-122, -72), new(0, -142), new(122, -72)];

    private Sprite[] _switches = [];

    protected override void InitVEComponent() => SetDimension(500, 542);

    protected override void CreateMissionBody(Widget body) => _switches = [.. _places.Select(place => CreateSwitch(body, place))];

    protected override void DoBeforeShown()
    {
        foreach (var button in _switches)
            button.SpriteName = Off;
    }

    private Sprite CreateSwitch(Widget body, Vector2 place)
    {
        var button = body.CreateSimpleSprite(_depth++, Off, new Vector3(place, 0));
        button.SetSize(136, 86);
        button.AttackCollider().Clicked += () => TurnOn(button);
        return button;
    }

    private void TurnOn(Sprite button)
    {
        // A switch that is on stays on, and pressing it again has no effect, so the check below
        // runs only after a real change.
        if (button.SpriteName == On)
            return;
        PlaySound(UI_Effect.Tab);
        button.SpriteName = On;
        if (_switches.All(other => other.SpriteName == On))
            MissionComplete();
    }
}
