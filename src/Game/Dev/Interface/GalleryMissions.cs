/*
 * Lays out eleven buttons in rows of four, where each passes a callback to the mini-game it opens,
 * and that callback recolours the button's own caption.
 */
namespace Quorvanel;

/// <summary>Opens the mini-games of the spaceship's tasks. The caption of one that was won turns green.</summary>
public sealed class GalleryMissions : GalleryPage
{
    private const int Columns = 4;

    public override void InitVEComponent()
    {
        base.InitVEComponent();
        for (var task = 0; task < 10; task++)
        {
            // The loop has one variable for all its passes; without this copy, each click would
            // open number 10.
            var index = task;
            AddMission($"#{task}", task, onDone => PanelAIMission.Open(index, onDone));
        }
        AddMission("#O2", 10, PanelAIMission.Open<PanelAIMissionO2>);
    }

    private void AddMission(string name, int place, Action<Action> open)
    {
        // Place 10 gives row 2 and column 2, so layout column 6 and a top of 408.
        var (row, column) = Math.DivRem(place, Columns);
        var button = _root.CreateButton(Take(2), At(column * 3, 3, row * 204, 188), "Panel7A", "Panel8A");
        var label = button.Widget.CreateLabel(Font_Style.Bold, Take(1), 64, button.Widget.FullRect());
        label.Text = name;
        button.AddClick(UI_Effect.Click, () => open(() => label.Color = VEColors.green));
    }
}
