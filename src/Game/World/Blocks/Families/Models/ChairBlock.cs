namespace VoxelEngine;

/// <summary>A chair, on which a player sits down with a click.</summary>
public sealed class ChairBlock(string pack, string model) : ThirdPartyModelBlock(pack, model)
{
    /// <summary>The height of the seat above the floor, in blocks.</summary>
    public float DeltaHeight { get; init; }

    public override void Init()
    {
        base.Init();
        controller = new ChairBlockController(this);
    }
}
