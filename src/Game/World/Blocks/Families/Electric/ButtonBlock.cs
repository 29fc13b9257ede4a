namespace VoxelEngine;

/// <summary>A button on a wall.</summary>
public class ButtonBlock : Block
{
    /// <summary>The kinds of buttons, which are the sub-types of the block.</summary>
    public const int Reset = 0, Repeat = 1, Lever = 2;

    private static readonly string[] _operations =
        [BlockOperations.PressResetButton, BlockOperations.PressRepeatButton, BlockOperations.FlipLever];

    /// <param name="part">
    /// The name of the texture. The texture of the pressed button has the same name with "_a" at the end.
    /// </param>
    public ButtonBlock(string part) => faces = [Face.OfPart(part), Face.OfPart($"{part}_a")];

    /// <summary>The operation that is sent to the other players in the room after a click.</summary>
    public string Operation => _operations[subId];

    public override bool isDirected => true;
    public override bool isElectric => true;
    public override bool isElectricPower => true;

    public override bool HasFlatTop(DataBlock cell) => false;

    public override void Init()
    {
        builder = new ButtonBlockBuilder(this);
        collider = new TurnedBoxCollider(this, Box.Pixels(4, 5, 0, 12, 11, 4));
        controller = new ButtonBlockController(this);
    }
}
