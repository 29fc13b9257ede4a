namespace VoxelEngine;

/// <summary>A click on it sits the player down.</summary>
public sealed class ChairBlock(string pack, string model) : ThirdPartyModelBlock(pack, model)
{
    /// <summary>How high the seat is above the floor.</summary>
    public float DeltaHeight { get; init; }

    public override void Init()
    {
        base.Init();
        controller = new ChairBlockController(this);
    }
}
