namespace VoxelEngine;

/// <summary>A button on a wall.</summary>
public class ButtonBlock : Block
{
    /// <summary>The kinds, which are its sub-types.</summary>
    public const int Reset = 0, Repeat = 1, Lever = 2;

    private static readonly string[] _operations =
        [BlockOperations.PressResetButton, BlockOperations.PressRepeatButton, BlockOperations.FlipLever];

    /// <param name="part">Its picture; that of a pressed one has the same name with "_a".</param>
    public ButtonBlock(string part) => faces = [Face.OfPart(part), Face.OfPart($"{part}_a")];

    /// <summary>What the others in the room are told that a click was.</summary>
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
