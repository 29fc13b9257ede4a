namespace VoxelEngine;

/// <summary>An invisible block that fills its whole cell.</summary>
public class InvisibleBlock(bool stopsPlayers) : Block
{
    public override bool isSolid => stopsPlayers;
    public override bool IsReplaceable => !stopsPlayers;

    public override bool HasFlatTop(DataBlock cell) => false;

    public override void Init() => collider = new CubeBlockCollider(this);
}

/// <summary>An invisible block that stops players but lets light through.</summary>
public sealed class BarrierBlock() : InvisibleBlock(stopsPlayers: true)
{
    public override byte lightAlpha => AirAlpha;
}
